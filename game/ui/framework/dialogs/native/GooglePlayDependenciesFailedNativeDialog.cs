using Localization;

namespace UI.NativeDialogs;

/// <summary>Says that the device lacks something.</summary>
public static class GooglePlayDependenciesFailedNativeDialog
{
    /// <summary>For the caller to show.</summary>
    public static NativeDialog Create(string errorMessage)
    {
        NativeDialogEvents.Tell("native_dialog_loading_error", new { error = errorMessage });
        return NativeDialog.Tell(
            Translator.PhraseOr("system_missing_title", "Missing Dependencies"),
            Translator.PhraseOr("system_missing_body", "Please make sure your phone is up to date."),
            Translator.PhraseOr("ok", "Okay"));
    }
}
