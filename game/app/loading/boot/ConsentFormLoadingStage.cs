using Services.Consent;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Asks for the consent that ads need. The game starts whatever the answer is, but not before there is one.</summary>
public class ConsentFormLoadingStage(string name) : LoadingStage(name)
{
    private TaskCompletionSource<bool>? _completionSource;

    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        MainThreadDispatcher.RunInMainThread(Ask);
        _completionSource = new TaskCompletionSource<bool>();
        return _completionSource.Task;
    }

    protected virtual void CreateHandler(Action<bool> onConsentGathered)
    {
        // That of an earlier start.
        GoogleUserConsentPolicyHandler.Instance?.Object.Destroy();
        var handler = new SceneObject("ConsentFormHandler");
        handler.KeepBetweenScenes();
        handler.Add<GoogleUserConsentPolicyHandler>().Initialize(onConsentGathered);
    }

    private void Ask()
    {
        try
        {
            CreateHandler(OnConsentGathered);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            OnConsentGathered(false);
        }
    }

    private void OnConsentGathered(bool consentIsGiven) => _completionSource?.TrySetResult(consentIsGiven);
}
