using Localization;

namespace UI.NativeDialogs;

/// <summary>Says that the servers are being looked after.</summary>
public static class ServerMaintenanceNativeDialog
{
    /// <summary>For the caller to show.</summary>
    public static NativeDialog Create()
    {
        NativeDialogEvents.Tell("native_dialog_server_maintenance", new { });
        return NativeDialog.Tell(
            Translator.PhraseOr("system_maintenance_title", "Maintenance break"),
            Translator.PhraseOr("system_maintenance_body", "Sorry, the servers are under maintenance. Please try again later."),
            Translator.PhraseOr("system_try_again", "Try again"));
    }
}
