/*
 * Runs the wait of one timed reward, which can be claimed once its duration has passed since the
 * saved start. Begin must come first, as it supplies the clock and the event services. A timer
 * feeds UpdateProgression and OnTimerEnded, while UpdateClaimability compares the clock with the
 * saved start and sends an event on a change. Claim only restarts the wait; paying is queued
 * separately by GrantRewards.
 */
using UI;

namespace Veltrane;

public class TimedReward(ITimedRewardData data, TimedRewardSavedData savedData) : ITimedReward
{
    private ITimerService _timerService = null!;
    private IActionManager _actionManager = null!;
    private uint _timerRequestId;

    public ITimedRewardData timedRewardData => data;

    public TimedRewardSavedData timedRewardSavedData => savedData;

    public bool CanClaim { get; private set; }

    public float TimeRemaining { get; private set; }

    public float Progress { get; private set; }

    public void Begin(IActionManager actionManager, ITimerService timerService)
    {
        _actionManager = actionManager;
        _timerService = timerService;
        if (!IsAvailable())
            StartTimer();
        UpdateClaimability();
    }

    public void Claim() => SetNewTimer(_timerService.timestampInMilliseconds);

    /// <summary>Lets the wait begin at that epoch millisecond.</summary>
    public void SetNewTimer(long timestampInMS)
    {
        savedData.Restart(timestampInMS);
        // The old subscription has to go before StartTimer overwrites its id, which is the only
        // handle for cancelling it.
        _timerService.Unsubscribe(_timerRequestId);
        StartTimer();
        UpdateClaimability();
    }

    /// <summary>
    /// A start at 10,000 ms with a duration of 5 seconds makes this true from 15,000 ms on, that
    /// moment included.
    /// </summary>
    public bool IsAvailable() => _timerService.timestampInMilliseconds
        >= savedData.startTimestampMs + TimerUtil.SecondsToMilliseconds(data.durationInSeconds);

    public void UpdateClaimability()
    {
        bool couldClaim = CanClaim;
        CanClaim = IsAvailable();
        // A reward still waiting at Begin goes from false to false, so no event is sent.
        if (CanClaim != couldClaim)
            FireAvailableEvent();
    }

    public void FireAvailableEvent()
    {
        TimedRewardAvailableEvent changed = _actionManager.GetEvent<TimedRewardAvailableEvent>();
        changed.timedReward = this;
        _actionManager.DispatchEventImmediate(changed, this);
    }

    public void GrantRewards(bool friendBonus, SprayVisuals spray, ParticleCount particleCount)
    {
        GrantTimedRewardsAction action = _actionManager.GetAction<GrantTimedRewardsAction>();
        action.Load(this, friendBonus, spray, particleCount);
        _actionManager.QueueAction(action, this);
    }

    public void UpdateProgression(float progression)
    {
        Progress = progression;
        // The progression is the elapsed share of the wait: 60 seconds at 0.25 leave 60 - 15 = 45.
        TimeRemaining = data.durationInSeconds - data.durationInSeconds * progression;
    }

    public void OnTimerEnded(int count)
    {
        _timerService.Unsubscribe(_timerRequestId);
        UpdateClaimability();
    }

    public void OnUnsubscribe()
    {
    }

    private void StartTimer() => _timerService.Subscribe(
        this, data.durationInSeconds, savedData.startTimestampMs, out _timerRequestId);
}
