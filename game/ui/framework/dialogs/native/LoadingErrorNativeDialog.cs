using Veltrane;
using Vuxo.Utils;

namespace UI.NativeDialogs;

/// <summary>Says that loading failed, and offers to write to the support.</summary>
public static class LoadingErrorNativeDialog
{
    /// <summary>For the caller to say what follows, whatever the answer, and to show.</summary>
    /// <param name="errorMessage">For the analytics and the mail; players don't see it.</param>
    public static NativeDialog Create(string errorMessage)
    {
        NativeDialogEvents.Tell("native_dialog_loading_error", new { error = errorMessage });
        var dialog = NativeDialog.Ask(
            "Loading Error", $"Oops! Something went wrong, contact support {GameSettings.Instance.AddressSupportEmail} if the problem persists.",
            "Try again", "Email Support");
        dialog.Answered += answer =>
        {
            if (answer == DialogAnswer.No) EmailSupport.OpenSupportEmail(errorMessage, isLoadingScreen: false);
        };
        return dialog;
    }
}
