using Localization;

namespace UI.NativeDialogs;

/// <summary>Says that the server can't be reached. There is only one at a time.</summary>
public sealed class ConnectionLostNativeDialog
{
    private NativeDialog? _open;

    private static ConnectionLostNativeDialog Current => ProcessState.Of<ConnectionLostNativeDialog>();

    /// <summary>Shows the dialog, or gives the one that is open: then nobody new hears of its end.</summary>
    public static NativeDialog Create(string errorMessage, Action? onDialogClose)
    {
        if (Current._open is { } open) return open;
        var dialog = NativeDialog.Tell(
            Translator.PhraseOr("system_connection_title", "Connection error"),
            Translator.PhraseOr("system_connection_body", "Unable to connect with the server. Check your internet connection and try again"),
            Translator.PhraseOr("system_try_again", "Try again"));
        Current._open = dialog;
        dialog.Closed += () => Current._open = null;
        if (onDialogClose != null) dialog.Closed += onDialogClose;
        NativeDialogEvents.Tell("native_dialog_connection_lost", new { error = errorMessage });
        dialog.Show();
        return dialog;
    }
}
