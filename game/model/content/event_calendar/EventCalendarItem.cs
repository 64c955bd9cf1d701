/*
 * Turns the server's record of a timed event into a state and announces each change of it. The
 * constructor subscribes to the engine's updates, and UpdateState then derives the state from the
 * record's flags and times. SetState stores the result and queues the change event. ClaimRewards
 * and Hide set the two states that UpdateState doesn't leave again. Whoever replaces or drops the
 * item has to call Detach, or it keeps running.
 */
using Core.Analytics;
using Services.AssetBundles;

namespace Veltrane;

/// <summary>Looks at its times and flags in every frame, by the clock of the device.</summary>
public class EventCalendarItem : IEventCalendarItem
{
    private readonly IActionManager _actionManager;
    private readonly IEventContentManager _eventContentManager;
    private readonly IEngineEventListener _updateManager;
    /// <summary>
    /// Replaced as a whole by Update; the properties read through it, so they show the newer record
    /// at once.
    /// </summary>
    private EventCalendarItemData _eventCalendarItemData;
    /// <summary>
    /// UpdateState never yields this value, so its first run counts as a change and queues an
    /// event.
    /// </summary>
    private EventCalendarItemState _state = EventCalendarItemState.Initializing;

    public EventCalendarItem(EventCalendarItemParams parameters)
    {
        _eventCalendarItemData = parameters.eventCalendarItemData;
        _actionManager = parameters.actionManager;
        _eventContentManager = parameters.eventContentManager;
        _updateManager = parameters.updateManager;
        // Runs from construction on and is undone by Detach.
        _updateManager.OnUpdate += Update;
    }

    public string Id => _eventCalendarItemData.id;

    public EventCalendarItemState State => _state;

    public bool ComingSoon => _state == EventCalendarItemState.ComingSoon;

    public bool Running => _state == EventCalendarItemState.Running;

    public bool Ended => _state == EventCalendarItemState.Ended;

    public bool Paused => _state == EventCalendarItemState.Paused;

    public bool Cancelled => _state == EventCalendarItemState.Cancelled;

    public bool Claimed => _state == EventCalendarItemState.Claimed;

    public bool Hidden => _state == EventCalendarItemState.Hidden;

    /// <summary>
    /// Negative once the event is over.
    /// </summary>
    public float SecondsUntilEnd => SecondsUntil(EndTimestamp);

    public float SecondsUntilStart => SecondsUntil(StartTimestamp);

    public long StartTimestamp => _eventCalendarItemData.startTimestamp;

    public long StartTimestampInMilliseconds => StartTimestamp * 1000;

    public long EndTimestamp => _eventCalendarItemData.endTimestamp;

    /// <summary>
    /// The schedule is in seconds, but claims are checked in milliseconds: 1700 becomes 1700000.
    /// </summary>
    public long EndTimestampInMilliseconds => EndTimestamp * 1000;

    public EventContentInfo ContentInfo => _eventCalendarItemData.contentInfo;

    public string? Title => _eventCalendarItemData.title;

    /// <summary>
    /// Falls back when the text is null; an empty text is kept.
    /// </summary>
    public string? LocalizedTitle => _eventCalendarItemData.localizedTitle ?? Title;

    public string? Description => _eventCalendarItemData.description;

    public string? LocalizedDescription => _eventCalendarItemData.localizedDescription ?? Description;

    public string? LocalizedCompleteDescription => _eventCalendarItemData.localizedCompleteDescription ?? Description;

    public IReadOnlyList<string> Tips => _eventCalendarItemData.tips ?? [];

    /// <summary>
    /// Tries the localized tips, then the plain ones, then an empty list, so it is never null.
    /// </summary>
    public IReadOnlyList<string> LocalizedTips => _eventCalendarItemData.localizedTips ?? Tips;

    public int LeaderboardMaxBucketSize => _eventCalendarItemData.leaderboardMaxBucketSize;

    public string? PromotionalImageUrl => _eventCalendarItemData.promotionalImageUrl;

    public Sprite? PromotionalImageTexture { get; set; }

    public string? EventPopUpBGImageUrl => _eventCalendarItemData.previewImageUrl;

    public Sprite? PopUpBGImageTexture { get; set; }

    /// <summary>
    /// Looked up again on each read, by the content data id of the present record.
    /// </summary>
    public IEventSettings EventSettings => _eventContentManager.GetEventSettings(ContentDataId);

    public string? Announcement => _eventCalendarItemData.announcement;

    public bool RequiresUpdate => _eventCalendarItemData.requiresUpdate;

    public string? SegmentName => _eventCalendarItemData.segmentName;

    public MilestoneReward[] MilestoneRewards => _eventCalendarItemData.rewards ?? [];

    private string ContentDataId => ContentInfo.contentDataId ?? "";

    /// <summary>
    /// Recomputes the state right away instead of in the next frame. A newer record can bring an
    /// ended event back to running, but not one that is claimed or hidden.
    /// </summary>
    public void Update(EventCalendarItemData updateData)
    {
        _eventCalendarItemData = updateData;
        UpdateState();
    }

    public void UpdateState()
    {
        if (Claimed || Hidden)
            return;
        // The first match wins, so a paused event doesn't end until the pause is lifted, and a
        // cancelled one stays cancelled past its end. With a start of 100 and an end of 200, the
        // time 99 gives ComingSoon, 100 gives Running and 200 gives Ended.
        EventCalendarItemState next = _eventCalendarItemData switch
        {
            { paused: true } => EventCalendarItemState.Paused,
            { cancelled: true } => EventCalendarItemState.Cancelled,
            _ when SecondsUntilEnd <= 0 => EventCalendarItemState.Ended,
            _ when SecondsUntilStart > 0 => EventCalendarItemState.ComingSoon,
            _ => EventCalendarItemState.Running,
        };
        // SetState ignores an unchanged state as well, but without this return the ended event
        // below would be queued again in every frame.
        if (next == _state)
            return;
        SetState(next);
        // A cancelled event is announced as ended too, so listeners have to look at the item's
        // state to tell the two apart.
        if (Cancelled || Ended)
        {
            EventCalendarItemEndedEvent ended = _actionManager.GetEvent<EventCalendarItemEndedEvent>();
            ended.eventCalendarItem = this;
            _actionManager.QueueEvent(ended, this);
        }
    }

    /// <summary>
    /// A refused claim leaves the state as it was, so it can be tried again.
    /// </summary>
    public void ClaimRewards()
    {
        if (Claimed)
        {
            Debug.LogError("Tried to claim event rewards after they had already been claimed!");
            return;
        }

        (string id, long end) = (ContentDataId, EndTimestampInMilliseconds);
        if (!_eventContentManager.CanClaimRewards(id, end))
        {
            AnalyticsMediator.Report(platform => platform.OnEventClaimRewardError(id, end));
            // The exception is handed to the action manager and not thrown, so the caller gets a
            // normal return.
            _actionManager.SendException(this, new EventCalendarCouldNotClaimException($"Could not claim event rewards {id} {end}"));
            return;
        }

        // Pays before the state changes; if paying throws, the event doesn't count as claimed.
        _eventContentManager.ClaimRewards(id, end);
        SetState(EventCalendarItemState.Claimed);
    }

    public void Hide() => SetState(EventCalendarItemState.Hidden);

    public void SetState(EventCalendarItemState state)
    {
        if (state == _state)
            return;
        EventCalendarItemStateChangedEvent changed = _actionManager.GetEvent<EventCalendarItemStateChangedEvent>();
        changed.eventCalendarItem = this;
        // Has to be read before the next line overwrites _state.
        changed.previousState = _state;
        changed.currentState = _state = state;
        _actionManager.QueueEvent(changed, this);
    }

    /// <summary>
    /// Adds the download sizes of the event's static data and its visual data. The second is asked
    /// for after the first has answered, and a failure of either reaches the caller.
    /// </summary>
    public async Task<long> CalculateBundleSizeAsync(IAssetManager assetManager)
    {
        long data = await assetManager.GetRemoteAsset<IStaticDataDatabase>(ContentDataId).GetDownloadSizeAsync();
        return data + await assetManager.GetRemoteAsset<EventVisualDataDatabase>(ContentInfo.visualDataId ?? "").GetDownloadSizeAsync();
    }

    /// <summary>Stops following the clock, when another event has taken its place.</summary>
    internal void Detach() => _updateManager.OnUpdate -= Update;

    /// <summary>
    /// Ignores the frame times: the state follows the clock, so skipped or slow frames cause no
    /// drift.
    /// </summary>
    private void Update(float deltaTime, float unscaledDeltaTime) => UpdateState();

    /// <summary>
    /// Subtracts before narrowing to float. Epoch seconds near 1.7 billion lie 128 apart as floats,
    /// while the difference is small enough to stay precise.
    /// </summary>
    private static float SecondsUntil(long timestamp) => (float)(timestamp - TimerUtil.Now);
}

public class EventCalendarCouldNotClaimException(string message) : Exception(message);
