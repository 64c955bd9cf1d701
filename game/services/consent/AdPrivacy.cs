using Platform.Ads;
using Platform.Consent;

namespace Services.Consent;

/// <summary>What the player allows the ads to use.</summary>
public sealed class AdPrivacy
{
    /// <summary>Preference: 1 when the player allows ad tracking. It counts as allowed until they say no.</summary>
    public const string AdTrackingKey = "AdTracking";

    private const string AdditionalConsentKey = "IABTCF_AddtlConsent";
    private const string MediationServiceNumber = "2878";

    private IConsentService _service = new LocalConsent(StandIns.Surroundings);

    public static IConsentService Service
    {
        get => Current._service;
        internal set => Current._service = value;
    }

    public static MobileAds Ads => ProcessState.Of<MobileAds>();

    private static AdPrivacy Current => ProcessState.Of<AdPrivacy>();

    public static bool HasUserConsent() => Preferences.GetNumber(AdTrackingKey, 1) == 1;

    /// <summary>What the ad-mediation service is told: where consent has to be asked for, only the answer given there counts.</summary>
    public static bool HasMediationConsent() => Service.Status == ConsentStatus.NotRequired
        ? HasUserConsent()
        : Preferences.GetText(AdditionalConsentKey).Contains(MediationServiceNumber, StringComparison.Ordinal);
}
