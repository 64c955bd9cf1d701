using Services.AssetBundles;
using Services.Images;
using Veltrane;

namespace Core;

/// <summary>Fetches the pictures and colours by which the calendar's event is announced, before its own content is loaded.</summary>
public class EventPreviewDataLoader(
    IEventManager eventManager, IEventCalendar eventCalendar, IAssetManager assetManager, IImageDownloader imageDownloader) : IService
{
    private const int EVENT_PREVIEW_LOAD_TIMEOUT = 5000;

    private readonly Subscriptions _subscriptions = new();

    // An event that comes again finds its preview, but its pictures are kept on the item, which is new.
    private IEventCalendarItem? _lastPassedItem;

    /// <summary>Never calls back.</summary>
    public void Load(Action<IService>? callback = null)
    {
        _subscriptions.Add<EventCalendarItemStateChangedEvent>(eventManager, OnEventStateChanged);
        _subscriptions.Add<EventCalendarItemClearedEvent>(eventManager, OnEventCleared);
        if (eventCalendar.CurrentEventCalendarItem is { } item) LoadEventPreview(item).DoNotAwait();
    }

    /// <summary>What is being fetched goes on until it ends by itself.</summary>
    public void Cleanup() => _subscriptions.Clear();

    private static string LooksOf(IEventCalendarItem item) => item.ContentInfo.visualDataId ?? "";

    private static bool PreviewDataLoaded(IEventCalendarItem item) => VisualDataManager.Instance.HasPreviewData(LooksOf(item));

    private static void ClearEventPreview(IEventCalendarItem item) => VisualDataManager.Instance.RemovePreviewData(LooksOf(item));

    private void OnEventStateChanged(EventCalendarItemStateChangedEvent changed) => LoadEventPreview(changed.eventCalendarItem).DoNotAwait();

    private void OnEventCleared(EventCalendarItemClearedEvent cleared) => ClearEventPreview(cleared.eventCalendarItem);

    /// <summary>Tries until the preview is there, for as long as the event stays as it is.</summary>
    private async Task LoadEventPreview(IEventCalendarItem item)
    {
        EventCalendarItemState state = item.State;
        bool IsComplete() => item == _lastPassedItem && PreviewDataLoaded(item);
        while (!IsComplete() && item == eventCalendar.CurrentEventCalendarItem && item.State == state)
        {
            await DownloadEventPromoImage(item);
            await DownloadEventPopUpImage(item);
            try
            {
                await LoadEventPreviewVisualData(item);
            }
            catch (OperationCanceledException)
            {
                // The game starts anew, with a loader of its own.
                return;
            }
            _lastPassedItem = item;
            eventManager.DispatchEventImmediate(eventManager.GetEvent<EventPreviewLoadedEvent>());
            if (IsComplete()) return;
            await Clock.Delay(EVENT_PREVIEW_LOAD_TIMEOUT);
        }
    }

    private async Task DownloadEventPromoImage(IEventCalendarItem item) => item.PromotionalImageTexture =
        await Download(item.PromotionalImageUrl, "Could not download event promotional image :") ?? item.PromotionalImageTexture;

    private async Task DownloadEventPopUpImage(IEventCalendarItem item) => item.PopUpBGImageTexture =
        await Download(item.EventPopUpBGImageUrl, "Could not download event pop up background image :") ?? item.PopUpBGImageTexture;

    /// <summary>Null when there is no picture: the event can be announced without it.</summary>
    private async Task<Sprite?> Download(string? url, string complaint)
    {
        if (string.IsNullOrEmpty(url)) return null;
        try
        {
            return await imageDownloader.DownloadImageAsync(url);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception(complaint + failure.Message));
            return null;
        }
    }

    private async Task LoadEventPreviewVisualData(IEventCalendarItem item)
    {
        if (item.RequiresUpdate || PreviewDataLoaded(item)) return;
        var preview = assetManager.GetRemoteAsset<EventPreviewVisualDataAsset>(VisualDataManager.GetPreviewDataId(LooksOf(item)));
        if (await preview.AssetExistsAsync()) VisualDataManager.Instance.AddPreviewData(LooksOf(item), await preview.LoadAssetAsync());
    }
}
