using Core;
using Core.Analytics;
using Core.Loading.BootLoading.LoadingStages;
using Server;
using Services.AssetBundles;
using Services.Notifications;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Invites into the running event and takes the player there, asking first when much has to be downloaded.</summary>
public abstract class EventEnterModalBase : RunningEventModal
{
    private const string SegmentKey = "EventSegment";
    private const long Mebibyte = 1024 * 1024;

    [Authored(Optional = true)]
    private Label? eventDescription;

    [Authored(Optional = true)]
    private Picture? _largeModalImage;

    public override void OnEnterButtonClicked()
    {
        Close();
        if (CurrentEvent is not { } item) return;
        JoinSegment(item);
        if (!PlayerSaveState.Instance.Root.EventSave.ContentSavedData.hasStarted)
            AnalyticsMediator.Report(platform => platform.OnEventFirstJoinAttempt(item));
        AnalyticsMediator.Report(platform => platform.OnEventJoinAttempt(item));
        JoinEvent(item).DoNotAwait();
    }

    protected override void Fill()
    {
        base.Fill();
        eventDescription?.Text = CurrentEvent?.LocalizedDescription ?? "";
        _largeModalImage?.ShowIfAny(CurrentEvent?.PromotionalImageTexture);
    }

    /// <summary>Push messages about an event go to the segment of players that it is meant for.</summary>
    private static void JoinSegment(IEventCalendarItem item)
    {
        if (item.SegmentName is not { } segment) return;
        string intended = PexilRemoteConfig.Instance.EventSegment;
        if (segment != intended)
        {
            Debug.Log(
                $"*Event Segment* Entering event but the segments don't match. eventSegmentIntended: {intended}, CurrentEventCalendarItem SegmentName: {segment}.");
            return;
        }
        Preferences.SetText(SegmentKey, segment);
        if (FirebaseMessagingLoadingStage.isInitialized && !TopicSubscribeManager.isSubscribeInitializedEvent && UserService.PushToken.Length > 0)
            TopicSubscribeManager.InitializeSubscribe(SubscribeType.Event);
    }

    private async Task JoinEvent(IEventCalendarItem item)
    {
        try
        {
            long bytes = await item.CalculateBundleSizeAsync(DependencyContainer.Resolve<IAssetManager>());
            if (bytes / Mebibyte < GameSettings.Instance.PromptToDownloadLimitMB) await DependencyContainer.Resolve<ContentLoader>().LoadEvent(item);
            else _screenManager.ShowModal<EventDownloadRequiredModal>(forceToTopOfQueue: false);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            LoadingAnalytics.Instance.LogErrorEvent(failure);
        }
    }
}
