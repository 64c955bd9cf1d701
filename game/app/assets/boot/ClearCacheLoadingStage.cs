/*
 * Starts clearing the asset cache when the version text kept in the preferences differs from the
 * running one, stores the new text and completes the loading step without waiting for the clearing
 * to end.
 */
using Core.Analytics;
using Services.AssetBundles;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>A new version of the program downloads everything anew.</summary>
public class ClearCacheLoadingStage(string name) : LoadingStage(name)
{
    private const string CACHE_KEY = "ClearCacheLoadingStageKey";

    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        if (Preferences.GetText(CACHE_KEY) != App.Version)
        {
            PlatformWork.Run("assets: clear cache", () => AssetManager.Delivery.ClearCacheAsync()).DoNotAwait();
            Preferences.SetText(CACHE_KEY, App.Version);
            Preferences.Save();
        }
        // Reached on both paths, so the step also counts when nothing had to be cleared.
        LoadingAnalytics.Instance.CompleteStep(Name);
        return Task.CompletedTask;
    }
}
