using Platform.Consent;

namespace Services.Consent;

/// <summary>Asks the player for consent to personal ads where the law wants it. Whatever fails counts as a no, and the game goes on.</summary>
public class GoogleUserConsentPolicyHandler : Component
{
    private const int AboveLoadingScreen = 1000;

    private Action<bool>? _operationFinishCallback;

    /// <summary>Told each outcome.</summary>
    public event Action<bool>? OnConsentGathered;

    /// <summary>The one that was initialized last.</summary>
    public static GoogleUserConsentPolicyHandler? Instance => ProcessState.Of<Latest>().Handler;

    /// <summary>Begins to ask. The callback is told the outcome once, in a later frame.</summary>
    public void Initialize(Action<bool> callback)
    {
        _operationFinishCallback = callback;
        ProcessState.Of<Latest>().Handler = this;
        Gather().DoNotAwait();
    }

    /// <summary>Shows the form if the player has to be asked.</summary>
    public async Task LoadFormIfRequired()
    {
        try
        {
            Task dismissed = PlatformWork.Run("consent: form", AdPrivacy.Service.ShowFormIfRequiredAsync);
            if (SceneObject.Find("ConsentForm(Clone)")?.Get<Canvas>() is { } form) form.Order = AboveLoadingScreen;
            await dismissed;
        }
        catch (ConsentException error)
        {
            Debug.LogError($"CONSENT ERROR: {error.Code} {error.Message}");
            Report(false);
            return;
        }
        catch (Exception exception)
        {
            Debug.LogError($"Load consent form Exception: {exception}");
            Report(false);
            return;
        }
        Report(AdPrivacy.Service.Status is ConsentStatus.NotRequired or ConsentStatus.Obtained);
        if (AdPrivacy.Service.CanRequestAds) AdPrivacy.Ads.Start();
    }

    public void ReturnCallback(bool consentResult)
    {
        Action<bool>? callback = _operationFinishCallback;
        _operationFinishCallback = null;
        callback?.Invoke(consentResult);
    }

    protected override void OnDestroyed() => OnConsentGathered = null;

    private async Task Gather()
    {
        try
        {
            await PlatformWork.Run("consent: status", () => AdPrivacy.Service.UpdateAsync(isUnderAge: false));
        }
        catch (Exception exception)
        {
            Debug.LogWarning($"The consent status is unknown: {exception.Message}");
            Report(false);
            return;
        }
        await LoadFormIfRequired();
    }

    private void Report(bool consentResult)
    {
        try
        {
            ReturnCallback(consentResult);
            OnConsentGathered?.Invoke(consentResult);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }

    private sealed class Latest
    {
        public GoogleUserConsentPolicyHandler? Handler;
    }
}
