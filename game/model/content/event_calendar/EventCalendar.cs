/*
 * Keeps the one timed event that is on, and decides when saved event progress has to be thrown
 * away. Records come in through SetCalendarItem, which parks them until a LoadContentAction has
 * told which content is loaded. After that a record either updates the current item or replaces
 * it. The reset check runs for a new item and on each content load, and it depends on both the
 * item and the loaded content. Load has to be called first, since it subscribes to the content
 * loads that release a parked record.
 */
using Core;
using Server;

namespace Veltrane;

public class EventCalendar(
    IActionManager actionManager, IEngineEventListener updateManager, IEventContentManager eventContentManager, ITimerService timerService)
    : IEventCalendar, IService
{
    /// <summary>
    /// Holds one record; a later one that arrives before the first content load takes its place.
    /// </summary>
    private EventCalendarItemData? _pendingEventCalendarItemData;
    private EventCalendarItem? _currentEventCalendarItem;
    /// <summary>
    /// Null until a content has been loaded, which is what makes records wait. Cleanup sets it back
    /// to null.
    /// </summary>
    private string? _currentContentId;
    /// <summary>
    /// True while the loaded content is an event. It protects the save and the leaderboard rewards
    /// of an event being played.
    /// </summary>
    private bool _isEventLoaded;

    public IEventCalendarItem? CurrentEventCalendarItem => _currentEventCalendarItem;

    public IEventCalendarItem? CompletedEventCalendarItem { get; set; }

    public bool HasCalendarEventItem => _currentEventCalendarItem is not null;

    private static EventSaveData EventSave => PlayerSaveState.Instance.Root.EventSave;

    public void Load(Action<IService>? callback = null) => actionManager.SubscribeEventListener<LoadContentAction>(OnLoadContentAction);

    public void Cleanup()
    {
        _currentContentId = null;
        actionManager.UnsubscribeEventListener<LoadContentAction>(OnLoadContentAction);
    }

    public void SetCalendarItem(EventCalendarItemData calendarItemData)
    {
        // Changes the record that was passed in. The override leaves contentInfo.id alone, so the
        // comparison of ids below isn't affected, and a parked record can pass through here twice
        // with the same result.
        calendarItemData.contentInfo.Override(BuildVersionService.Instance?.Current.eventContentOverrides);
        if (string.IsNullOrEmpty(_currentContentId))
        {
            _pendingEventCalendarItemData = calendarItemData;
            return;
        }

        _pendingEventCalendarItemData = null;
        // Comes before the item is updated or created, so the rewards are in the settings by the
        // time the item can announce that it has ended.
        UpdateSettings(calendarItemData);
        // Items are matched by the id of their content, not by the record's own id. A match keeps
        // the item and its state, so a claimed event stays claimed, and no set event is sent.
        if (_currentEventCalendarItem is { } current && current.ContentInfo.id == calendarItemData.contentInfo.id)
        {
            current.Update(calendarItemData);
            return;
        }

        // Without this the old item would stay subscribed to the frame updates and go on queueing
        // events.
        _currentEventCalendarItem?.Detach();
        _currentEventCalendarItem = new EventCalendarItem(new EventCalendarItemParams
        {
            eventCalendarItemData = calendarItemData,
            actionManager = actionManager,
            eventContentManager = eventContentManager,
            updateManager = updateManager,
        });
        // Takes the item out of Initializing before it is announced, so listeners see its real
        // state.
        _currentEventCalendarItem.UpdateState();
        EventCalendarItemSetEvent set = actionManager.GetEvent<EventCalendarItemSetEvent>();
        set.eventCalendarItem = _currentEventCalendarItem;
        actionManager.QueueEvent(set);
        CheckForEventDataReset();
    }

    public void ClearCalendarItem()
    {
        if (_currentEventCalendarItem is not { } item)
            return;
        item.Detach();
        _currentEventCalendarItem = null;
        EventCalendarItemClearedEvent cleared = actionManager.GetEvent<EventCalendarItemClearedEvent>();
        // The event carries the removed item, because CurrentEventCalendarItem is null by now.
        cleared.eventCalendarItem = item;
        actionManager.QueueEvent(cleared);
    }

    public void ClearEventSaveData()
    {
        if (_currentEventCalendarItem is not { } item)
        {
            Debug.Log("Current Event Calendar Item is null.  Can't Clear.");
            return;
        }

        ClearEventSaveDataAction action = actionManager.GetAction<ClearEventSaveDataAction>();
        // EventSettings throws for an unknown event, so the action gets null in that case.
        action.Load(HasSettings(item) ? item.EventSettings : null);
        actionManager.QueueAction(action);
        Debug.Log("Event data cleared successfully");
        UserService.Instance.UserSaver.RequestSave(true, false).DoNotAwait();
    }

    /// <summary>
    /// Asks for the state Ended exactly, so a claimed or cancelled event gives false. Leaderboard
    /// rewards count even when the event has no known settings.
    /// </summary>
    public bool HasRewardsToClaim()
    {
        if (_currentEventCalendarItem is not { Ended: true } item)
            return false;
        return (HasSettings(item) && item.EventSettings.CanClaimRewards(_currentContentId, timerService.timestampInMilliseconds))
            || EventSave.LeaderboardsSaveData is { InLeaderboard: true, RewardsClaimed: false };
    }

    public void CheckForEventDataReset()
    {
        if (ShouldClearEventSaveData())
            ClearEventSaveData();
    }

    private void OnLoadContentAction(LoadContentAction loadContentAction)
    {
        // The id and the flag are set before the parked record is replayed; with the id still
        // empty, SetCalendarItem would only park it again.
        _currentContentId = loadContentAction.content.contentData.id;
        _isEventLoaded = loadContentAction.content is IEventContent;
        if (_pendingEventCalendarItemData is { } pending)
            SetCalendarItem(pending);
        CheckForEventDataReset();
    }

    /// <summary>Hands what the server pays to the settings of the event.</summary>
    private void UpdateSettings(EventCalendarItemData data)
    {
        string contentId = data.contentInfo.contentDataId ?? "";
        if (!eventContentManager.HasEventSettings(contentId))
        {
            // Dispatched at once instead of queued, unlike the other events here.
            actionManager.DispatchEventImmediate(actionManager.GetEvent<EventCalendarItemNotSupportedEvent>());
            return;
        }

        IEventSettings settings = eventContentManager.GetEventSettings(contentId);
        // An empty or missing list leaves the settings' milestone rewards as they are.
        if (!data.requiresUpdate && data.rewards is { Length: > 0 } rewards)
            settings.SetMilestoneRewards(rewards);
        if (!_isEventLoaded)
            settings.SetLeaderboardRewards(data.leaderboardRewards);
        settings.UnlockRewards();
    }

    /// <summary>Whether the event branch holds another event's progress, or that of an event with nothing left to claim.</summary>
    private bool ShouldClearEventSaveData()
    {
        // Without a loaded content or a usable item there is nothing to compare. Past the guards,
        // progress of another event is cleared if it doesn't end later than the current one: a
        // saved end of 2000 is cleared for an event that ends at 3000, but kept for one that ends
        // at 1000.
        if (string.IsNullOrEmpty(_currentContentId) || _currentEventCalendarItem is not { RequiresUpdate: false } item)
            return false;
        // What is being played isn't taken away; the next content load looks again. Nor are rewards of which nothing is known.
        if (_isEventLoaded || !HasSettings(item))
            return false;
        // Applies to the same event too, since it comes before the comparison of ids, but only
        // where the remote configuration allows it.
        if (PexilRemoteConfig.Instance.ResetEventWhenBadStateDetected && item.Ended && !HasRewardsToClaim())
        {
            Debug.LogError("Event was in a bad state! Was ended, but no rewards to claim. Resetting state.");
            return true;
        }

        // One that ends later was played before the clock went back, perhaps for a moment only. It stays until the earlier one is entered.
        return item.ContentInfo.id != EventSave.ContentSavedData.contentInfo.id && EventSave.EndTimestamp <= item.EndTimestamp;
    }

    /// <summary>
    /// Ask this before reading EventSettings, which throws when there are none.
    /// </summary>
    private bool HasSettings(IEventCalendarItem item) => eventContentManager.HasEventSettings(item.ContentInfo.contentDataId ?? "");
}
