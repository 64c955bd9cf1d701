using Localization;
using Veltrane;

namespace UI.NativeDialogs;

/// <summary>Leads to the newer version of the game that the server asks for.</summary>
public static class UpdateRequiredNativeDialog
{
    /// <summary>For the caller to show.</summary>
    public static NativeDialog Create()
    {
        NativeDialogEvents.Tell("native_dialog_force_update", new { version = App.Version });
        return NativeDialog.Tell(
            Translator.PhraseOr("system_update_title", "Update is Available!"),
            Translator.PhraseOr("system_update_body", "Good news! A new version of the game is available."),
            Translator.PhraseOr("system_update", "Update"), GamePlatformSettings.Instance.AppStoreUrl);
    }
}
