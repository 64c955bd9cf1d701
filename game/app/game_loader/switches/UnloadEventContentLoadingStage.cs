using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Gives back the assets of the calendar's event, one after the other.</summary>
public class UnloadEventContentLoadingStage(string name, IAssetManager assetManager, IEventCalendar eventCalendar)
    : ContentSwitchStage(name, "Unload event content failed")
{
    private const int PauseMs = 100;

    protected override async Task Run(CancellationToken cancellationToken)
    {
        SetProgress(10);
        if (eventCalendar.CurrentEventCalendarItem?.ContentInfo is not { } content) return;
        string?[] keys = [content.staticDataId, content.visualDataId, content.plotPointDataId];
        for (int i = 0; i < keys.Length; i++)
        {
            assetManager.ReleaseAsset(keys[i] ?? "");
            SetProgress(100f * (i + 1) / keys.Length);
            await Clock.Delay(PauseMs, cancellationToken);
        }
    }
}
