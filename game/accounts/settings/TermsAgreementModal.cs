namespace UI.Modals;

/// <summary>Asks for the player's agreement to the terms. Lies switched off among the screens until it is needed.</summary>
[Unfinished("the dialog and the agreement")]
public class TermsAgreementModal : Component
{
    private const int CurrentTermsVersion = 2;
    private const string AgreedTermsVersionKey = "AgreedTermsVersion";

    public static bool NewTermsAgreementRequired() => Preferences.GetNumber(AgreedTermsVersionKey) < CurrentTermsVersion;
}
