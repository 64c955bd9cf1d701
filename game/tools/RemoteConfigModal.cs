using Core;
using Core.Loading;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows our own staff the remote configuration that the game runs with, and fetches it anew.</summary>
public class RemoteConfigModal : Modal
{
    // A change announced for the future can't have been fetched yet.
    private const double SecondsAhead = 10;

    [Authored]
    private Button cancelButton = null!, refreshButton = null!;

    [Authored]
    private Label updateTime = null!, remoteConfigValues = null!;

    public override void Initialize()
    {
        base.Initialize();
        cancelButton.Clicked.Add(Close);
        refreshButton.Clicked.Add(OnRefreshConfigs);
        UpdateTheUpdatedTime();
        PopulateTheValues();
    }

    private static async Task RefreshConfigs()
    {
        await PexilRemoteConfig.Instance.EmergencyConfigFetch(TimerUtil.Now + SecondsAhead);
        await Scenes.Load(LoadingManager.SceneName);
    }

    private static void OnRefreshConfigs() => RefreshConfigs().DoNotAwait();

    private void UpdateTheUpdatedTime() => updateTime.Text = $"{Clock.Local(PexilRemoteConfig.Instance.GetLastFetchTime())}";

    private void PopulateTheValues()
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        remoteConfigValues.Text = string.Concat(config.GetKeys().Select(key => $"{key} = {config.GetServedText(key)} \n"));
    }
}
