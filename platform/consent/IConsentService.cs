namespace Platform.Consent;

/// <summary>The hosted service that asks the player whether ads may use their data. Failures are <see cref="ConsentException"/>s.</summary>
public interface IConsentService
{
    ConsentStatus Status { get; }

    bool CanRequestAds { get; }

    /// <summary>Whether the player must be able to change their mind.</summary>
    bool IsPrivacyOptionsFormRequired { get; }

    /// <summary>Finds out what this player has to be asked.</summary>
    Task UpdateAsync(bool isUnderAge);

    Task LoadFormAsync();

    /// <summary>Ends when the player has dismissed the form, or at once when there is nothing to ask.</summary>
    Task ShowFormIfRequiredAsync();

    Task ShowPrivacyOptionsFormAsync();
}
