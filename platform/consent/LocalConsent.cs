/*
 * Reports that no consent is needed once UpdateAsync has finished waiting on Conduct; until then
 * Status is Undetermined and CanRequestAds is false.
 */
namespace Platform.Consent;

/// <summary>Nothing leaves this computer, so there is nothing to consent to.</summary>
public sealed class LocalConsent(Surroundings surroundings) : IConsentService
{
    public Conduct Conduct { get; } = new(surroundings);

    public ConsentStatus Status { get; private set; }

    public bool CanRequestAds => Status is ConsentStatus.NotRequired or ConsentStatus.Obtained;

    public bool IsPrivacyOptionsFormRequired => false;

    public async Task UpdateAsync(bool isUnderAge)
    {
        await Conduct.Answer().ConfigureAwait(false);
        Status = ConsentStatus.NotRequired;
    }

    public Task LoadFormAsync() => Conduct.Answer();

    public Task ShowFormIfRequiredAsync() => Conduct.Answer();

    /// <summary>
    /// Throws at the call itself, before there is a task to await; IsPrivacyOptionsFormRequired is
    /// false to match.
    /// </summary>
    public Task ShowPrivacyOptionsFormAsync() => throw new ConsentException(1, "No form is required.");
}
