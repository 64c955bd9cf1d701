using Core.Utils;

namespace UI.NativeDialogs;

/// <summary>Announces a large download.</summary>
public static class DownloadRequiredNativeDialog
{
    /// <summary>For the caller to show.</summary>
    /// <param name="downloadSize">In bytes.</param>
    public static NativeDialog Create(long downloadSize) => NativeDialog.Tell(
        "Download Required", $"A download of {FileUtils.BytesToHumanReadable(downloadSize)} is required to continue", "Download");
}
