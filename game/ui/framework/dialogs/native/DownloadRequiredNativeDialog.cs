using Core.Utils;
using Localization;

namespace UI.NativeDialogs;

/// <summary>Announces a large download.</summary>
public static class DownloadRequiredNativeDialog
{
    /// <summary>For the caller to show.</summary>
    /// <param name="downloadSize">In bytes.</param>
    public static NativeDialog Create(long downloadSize) => NativeDialog.Tell(
        Translator.PhraseOr("system_download_title", "Download Required"),
        string.Format(Translator.PhraseOr("system_download_body", "A download of {0} is required to continue"), FileUtils.BytesToHumanReadable(downloadSize)),
        Translator.PhraseOr("system_download", "Download"));
}
