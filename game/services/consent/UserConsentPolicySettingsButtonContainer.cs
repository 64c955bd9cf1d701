/*
 * Keeps the privacy button's visibility in step with the consent service and opens the options
 * form on a click. Visibility is set at creation and again whenever the consent handler reports an
 * outcome.
 */
namespace Services.Consent;

/// <summary>Shows the button to the player's privacy options wherever there are any.</summary>
public class UserConsentPolicySettingsButtonContainer : Component
{
    [Authored] private Button _privacyButton = null!;

    private GoogleUserConsentPolicyHandler? _handler;

    public void UpdatePrivacyButton() => _privacyButton.Object.SetActive(AdPrivacy.Service.IsPrivacyOptionsFormRequired);

    public void ShowPrivacyOptionsForm() => ShowForm().DoNotAwait();

    protected override void OnCreated()
    {
        UpdatePrivacyButton();
        // Kept in a field because Instance can change later, and OnDestroyed must unsubscribe from
        // the same handler. If none has been initialized yet, the button is not updated by later
        // outcomes.
        _handler = GoogleUserConsentPolicyHandler.Instance;
        if (_handler != null) _handler.OnConsentGathered += OnConsentGathered;
    }

    protected override void OnStarted() => _privacyButton.Clicked.Add(ShowPrivacyOptionsForm);

    protected override void OnDestroyed()
    {
        if (_handler != null) _handler.OnConsentGathered -= OnConsentGathered;
    }

    private static async Task ShowForm()
    {
        try
        {
            // Loading is awaited first, but its failure does not stop the attempt to show the
            // form.
            await PlatformWork.Run("consent: form", AdPrivacy.Service.LoadFormAsync);
        }
        catch (Exception)
        {
            // Showing it then says what is wrong.
        }
        try
        {
            await PlatformWork.Run("consent: privacy options", AdPrivacy.Service.ShowPrivacyOptionsFormAsync);
        }
        catch (Exception exception)
        {
            Debug.LogError("Error showing privacy options form with error: " + exception.Message);
        }
    }

    private void OnConsentGathered(bool consentResult) => UpdatePrivacyButton();
}
