using Localization;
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
            Translator.PhraseOr("system_loading_title", "Loading Error"),
            string.Format(
                Translator.PhraseOr("system_loading_body", "Oops! Something went wrong, contact support {0} if the problem persists."),
                GameSettings.Instance.AddressSupportEmail),
            Translator.PhraseOr("system_try_again", "Try again"), Translator.PhraseOr("system_mail_support", "Email Support"));
        dialog.Answered += answer =>
        {
            if (answer == DialogAnswer.No) EmailSupport.OpenSupportEmail(errorMessage, isLoadingScreen: false);
        };
        return dialog;
    }
}
