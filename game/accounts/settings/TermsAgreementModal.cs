using Core;
using Services.Advertising;
using Veltrane;

namespace UI.Modals;

/// <summary>Asks for the player's agreement to the terms, and stays until it is given. Lies switched off among the screens until it is needed.</summary>
public class TermsAgreementModal : Component
{
    private const int CurrentTermsVersion = 2;
    private const string AgreedTermsVersionKey = "AgreedTermsVersion";

    [Authored] private Button _agreedButton = null!;
    [Authored] private Button _privacyPolicyButton = null!;
    [Authored] private Button _termsOfServiceButton = null!;

    public static bool NewTermsAgreementRequired() => Preferences.GetNumber(AgreedTermsVersionKey) < CurrentTermsVersion;

    public void Agreed()
    {
        Preferences.SetNumber(AgreedTermsVersionKey, CurrentTermsVersion);
        PexilLoader.Instance.DependencyContainer!.Resolve<IAdvertisingManager>().SetUserConsent(true);
        Preferences.Save();
        Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        _agreedButton.Clicked.Add(Agreed);
        _privacyPolicyButton.Clicked.Add(() => App.OpenAddress(GameSettings.Instance.AddressPrivacyPolicy));
        _termsOfServiceButton.Clicked.Add(() => App.OpenAddress(GameSettings.Instance.AddressTermOfService));
    }
}
