using Localization;

namespace UI.NativeDialogs;

/// <summary>Says that what the player wants to do needs a connection.</summary>
public static class ConnectionRequiredNativeDialog
{
    /// <summary>For the caller to show.</summary>
    public static NativeDialog ToPlay() =>
        Create(Translator.PhraseOr("system_offline_play", "To continue playing, please check your internet connection and try again"));

    /// <summary>For the caller to show.</summary>
    public static NativeDialog ToLinkAccounts() =>
        Create(Translator.PhraseOr("system_offline_link", "To link accounts, please check your internet connection and try again"));

    private static NativeDialog Create(string message) => NativeDialog.Tell(
        Translator.PhraseOr("system_offline_title", "Internet Connection Required"), message, Translator.PhraseOr("system_try_again_now", "Try Again"));
}
