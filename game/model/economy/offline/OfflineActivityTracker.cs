using Core;
using Core.Utils;

namespace Veltrane;

/// <summary>
/// Pays for the time away: it winds the paused clock from the moment the player left to the present, with a stop
/// before the end of each boost that ran out on the way. During an event it also foretells when the income
/// will complete each milestone, so that those count which are completed while the player is away.
/// </summary>
public class OfflineActivityTracker : IService, ITimerListener
{
    private const double SECONDS_TO_MILLISECONDS = 1000.0;
    private const int HOURS_TO_SECONDS = 3600;
    private const float SERIALIZATION_INTERVAL_SECONDS = 10.0f;

    private readonly ITimerService _timerService;
    private readonly IEventManager _eventManager;
    private readonly IEconomy _economy;
    private readonly IEventContentManager _eventContentManager;
    private readonly IModifierManager _modifierManager;
    private readonly ProjectionService _projectionService;
    private readonly Subscriptions _subscriptions = new();
    private double _offlineCurrencyAmount;
    private IContent? _content;
    private uint _requestId;
    private bool _isCatchingUp;

    /// <summary>How far the running catch-up pays: the present or, with the cap on, an earlier time.</summary>
    private long _targetTimestamp;

    public OfflineActivityTracker(
        IEventManager eventManager, IEngineEventListener engineEventListener, ITimerService timerService, IEconomy economy,
        IEventContentManager eventContentManager, IModifierManager modifierManager, ProjectionService projectionService)
    {
        _eventManager = eventManager;
        _timerService = timerService;
        _economy = economy;
        _eventContentManager = eventContentManager;
        _modifierManager = modifierManager;
        _projectionService = projectionService;
    }

    public void Load(Action<IService>? callback = null)
    {
        _subscriptions.Add<ContentInitializedEvent>(_eventManager, OnContentInitialized);
        _subscriptions.Add<PreClearContentEvent>(_eventManager, OnPreClearContent);
        _subscriptions.Add<StageBeganEvent>(_eventManager, OnStageInitialized);
        _timerService.Moved += OnClockMoved;
    }

    public void Cleanup()
    {
        _subscriptions.Clear();
        _timerService.Moved -= OnClockMoved;
    }

    /// <summary>The application tells of every pause and resume once the game is loaded.</summary>
    public void OnApplicationPaused(bool paused)
    {
        if (paused) CalculateMilestoneCompletionTime();
        else EvaluateOfflineActivity();
    }

    /// <summary>False for a save that was never stamped, or with what is no date: it has no time away.</summary>
    public bool HasActivityTimestamp() => _content is { contentSavedData.timeModified: not 0 and var stamp } && TimerUtil.IsDate(stamp);

    /// <summary>Catches up with the present and lets the clock run from there.</summary>
    public void EvaluateOfflineActivity()
    {
        if (!HasActivityTimestamp())
        {
            _timerService.SetPaused(false);
            return;
        }
        _timerService.SetPaused(true);
        long present = TimerUtil.NowMs;
        long left = FollowSettingOfClock(present);
        ITimerListener[] expired = GetExpiredListeners(present);
        _eventManager.DispatchEventImmediate(_eventManager.GetEvent<OfflineProgressEventBefore>());

        long away = present - left;
        double cap = PexilRemoteConfig.Instance.OfflineEarningTimeCapInHours * HOURS_TO_SECONDS * SECONDS_TO_MILLISECONDS;
        if (PexilRemoteConfig.Instance.MaximumOfflineEarning && cap < away) away = (long)cap;
        _targetTimestamp = left + away;

        var progress = _eventManager.GetEvent<OfflineProgressEvent>();
        progress.timerListeners = expired;
        progress.timeOffline = away;
        _eventManager.DispatchEventImmediate(progress);

        _offlineCurrencyAmount = 0;
        _isCatchingUp = true;
        _eventManager.SubscribeEventListener<CollectFromGeneratorAction>(OnCollectFromGeneratorAction);
        EvaluateOfflineItems(expired);
        _timerService.SetTime(_targetTimestamp);
        if (_targetTimestamp < present) SkipUnpaidTime(present - _targetTimestamp);
        _eventManager.UnsubscribeEventListener<CollectFromGeneratorAction>(OnCollectFromGeneratorAction);
        _isCatchingUp = false;
        _timerService.SetPaused(false);

        var after = _eventManager.GetEvent<OfflineProgressEventAfter>();
        after.offlineCurrencyAmount = _offlineCurrencyAmount;
        _eventManager.QueueEvent(after);
    }

    /// <summary>Who has a timer whose first period ends by then.</summary>
    public ITimerListener[] GetExpiredListeners(long endTimestamp) =>
    [
        .. _timerService.subscriptions.Values
            .Where(subscription => TimerUtil.ToTimestampMs(subscription.endTime) <= endTimestamp)
            .Select(subscription => subscription.listener),
    ];

    /// <summary>Ends each boost that ran out at its own end time, after all that was earned under it.</summary>
    public void EvaluateOfflineItems(ITimerListener[] expiredListeners)
    {
        TimedBoost[] boosts = TimedBoost.SortByEnd(expiredListeners.OfType<TimedBoost>());
        // A boost's own timer can end up to a second early: in the middle of a pass, before some businesses have collected.
        foreach (TimedBoost boost in boosts) boost.StopTimer();
        foreach (TimedBoost boost in boosts)
        {
            _timerService.SetTime(Math.Min(boost.timedBoostSavedData.endTimestampMs - 1, _targetTimestamp));
            boost.Deactivate();
            if (!boost.boostSavedData.isActive) continue;
            // While a stage begins the bus is busy, and the queued switch would come after the whole absence is paid.
            boost.boostSavedData.Deactivate();
            foreach (IGenerator generator in Generators) generator.RefreshCache();
        }
    }

    /// <summary>
    /// Foretells when each open milestone of the event will be completed by the automated businesses. One that was completed while
    /// the device's clock was ahead counts from now.
    /// </summary>
    public void CalculateMilestoneCompletionTime()
    {
        // The income of an absence is on its way then. What was foretold before it still holds.
        if (_isCatchingUp || _content is not IEventContent { currentStage: not null } content) return;
        IEventSettings settings = _eventContentManager.GetEventSettings(content.Id);
        TimedBoost[] boosts = TimedBoost.SortByEnd(_modifierManager.GetAllModifiersOfType<TimedBoost>());
        double payoutWithoutBoosts = GetPayoutWithoutBoosts(Generators, boosts);
        List<BoostPayoutData> payoutsPerBoost = GetBoostPayoutDatas(Generators, boosts);
        long now = _timerService.timestampInMilliseconds;
        long previous = now;
        foreach (IMilestone milestone in content.milestones)
        {
            if (milestone.milestoneData?.id is not { } id) break;
            MilestoneCompletionInfo? info = settings.eventSettingsSavedData.milestoneCompletionInfo?.FirstOrDefault(i => i?.milestoneId == id);
            if (info is null)
            {
                Debug.LogError($"Milestone Completion Info for Milestone Id {id} not found");
                continue;
            }
            if (info.completionTime <= now) continue;
            // Without an income there is nothing to foretell.
            if (payoutWithoutBoosts <= 0 && !milestone.milestoneSavedData.completed) return;
            if (previous != ProjectedTime.Never)
                previous = CalculateMilestoneCompletionTime(milestone, previous, payoutsPerBoost, payoutWithoutBoosts);
            settings.SetMilestoneCompletionTime(id, previous);
        }
        if (payoutWithoutBoosts > 0)
            content.eventContentSavedData.SetCurrencyProjection(_projectionService.GetPayoutProjections(true).Cast<PayoutProjection>());
    }

    /// <summary>When the rest of the milestone is earned, if nothing counts toward it before the previous one is completed.</summary>
    public long CalculateMilestoneCompletionTime(
        IMilestone milestone, long previousMilestoneCompletionTimeInMilliseconds, List<BoostPayoutData> globalPayoutsPerBoost,
        double globalPayoutWithoutBoosts)
    {
        double remaining = milestone.milestoneData.targetAmount - milestone.milestoneSavedData.progress;
        long time = previousMilestoneCompletionTimeInMilliseconds;
        if (remaining <= 0) return time;
        foreach ((long boostEnd, double payout) in globalPayoutsPerBoost)
        {
            if (boostEnd <= time) continue;
            double earned = (boostEnd - time) * payout;
            if (remaining <= earned) return ProjectedTime.After(time, remaining, payout);
            remaining -= earned;
            time = boostEnd;
        }
        return globalPayoutWithoutBoosts <= 0 ? ProjectedTime.Never : ProjectedTime.After(time, remaining, globalPayoutWithoutBoosts);
    }

    /// <summary>The income until each boost ends. The boosts come sorted by their end.</summary>
    public List<BoostPayoutData> GetBoostPayoutDatas(IGenerator[] generators, TimedBoost[] timedBoosts) =>
    [
        .. timedBoosts.Select((boost, ended) => new BoostPayoutData(
            boost.timedBoostSavedData.endTimestampMs, GetPayoutWithoutBoosts(generators, timedBoosts[..ended]))),
    ];

    public double GetPayoutWithoutBoosts(IGenerator[] generators, TimedBoost[] timedBoosts) =>
        generators.Sum(generator => CalculateGeneratorPayoutPerMillisecond(generator, timedBoosts));

    public double CalculateGeneratorPayoutPerMillisecond(IGenerator generator, IModifier[]? excludedModifiers) =>
        generator.IsAutomated() ? _economy.GetPayoutPerMillisecond(generator, excludedModifiers) : 0;

    public void OnTimerEnded(int count) => CalculateMilestoneCompletionTime();

    public void UpdateProgression(float progression)
    {
    }

    public void OnUnsubscribe()
    {
    }

    private IGenerator[] Generators => _content?.currentStage?.generators ?? [];

    /// <summary>
    /// Moves the model along with a clock that was set back, or set right after that: the time in between was no absence.
    /// Gives the moment from which the absence counts.
    /// </summary>
    private long FollowSettingOfClock(long present)
    {
        long left = _timerService.timestampInMilliseconds, takenBack = PlayerSaveState.Instance.TimeTakenBack;
        if (present < left) _timerService.Move(present - left);
        if (takenBack < SavedTimes.DayInMs || present - left < takenBack) return left;
        _timerService.Move(takenBack);
        return left + takenBack;
    }

    private void OnClockMoved(long milliseconds)
    {
        PlayerSaveState.Instance.TimeTakenBack -= milliseconds;
        SavedTimes.Move(PlayerSaveState.Instance.Root, milliseconds);
    }

    private void OnContentInitialized(ContentInitializedEvent initialized)
    {
        _content = initialized.content;
        _timerService.Subscribe(this, SERIALIZATION_INTERVAL_SECONDS, out _requestId, loop: true);
        _timerService.SetTime(HasActivityTimestamp()
            ? _content.contentSavedData.timeModified
            : TimerUtil.NowMs);
    }

    private void OnStageInitialized(StageBeganEvent began) => EvaluateOfflineActivity();

    private void OnPreClearContent(PreClearContentEvent preClear)
    {
        _timerService.Unsubscribe(_requestId);
        // The next content can have been left alone for longer than that, by any clock.
        PlayerSaveState.Instance.TimeTakenBack = 0;
        CalculateMilestoneCompletionTime();
    }

    private void OnCollectFromGeneratorAction(CollectFromGeneratorAction action) =>
        _offlineCurrencyAmount += action.generator.payout * action.count;

    /// <summary>Moves the running cycles past the time that the cap leaves unpaid, or the next frame would pay it after all.</summary>
    private void SkipUnpaidTime(long milliseconds)
    {
        foreach (IGenerator generator in Generators)
        {
            if (!generator.IsAutomated()) continue;
            var start = TimeConverter.ToDateTime(generator.generatorSavedData.startProducingTime);
            generator.generatorSavedData.BeginProduction(start.AddMilliseconds(milliseconds));
            generator.generatorState?.RefreshTimer(0);
        }
    }

    /// <summary>The income a millisecond until a boost ends.</summary>
    public readonly record struct BoostPayoutData(long boostEndTimeInMilliseconds, double boostedPayoutPerMillisecond);
}
