/*
 * Pays an ended event in two parts: the prizes of its completed milestones, then what is left of
 * its own currencies, exchanged into others. EventSettings.ClaimRewards checks the conditions,
 * loads this pooled action and queues it; Do then asks the same settings for the amounts and marks
 * the rewards as claimed.
 */
using System.Numerics;
using Core.Analytics;
using UI;

namespace Veltrane;

/// <summary>Pays what the player's milestones and event currencies are worth.</summary>
public class ClaimEventRewardsAction(
    IRewardManager rewardManager, ICurrencyManager currencyManager, IEventManager eventManager, IEventCalendar eventCalendar)
    : GrantRewardAction(rewardManager, currencyManager, eventManager)
{
    private IEventSettings _eventSettings = null!;
    private long _eventEndTimestampInMilliseconds;

    public override Type[] dispatchAs => DispatchAs<ClaimEventRewardsAction>.Own;

    /// <summary>The paid milestones that were reached after the player's last visit: no event has told of them.</summary>
    public int UnseenMilestones { get; private set; }

    public void Load(IEventSettings eventSettings, long eventEndTimestampInMilliseconds)
    {
        _eventSettings = eventSettings;
        _eventEndTimestampInMilliseconds = eventEndTimestampInMilliseconds;
    }

    public override void Do()
    {
        CurrencyAmount[] prizes = _eventSettings.GetRewards(_eventEndTimestampInMilliseconds);
        // With 5 prizes and a saved index of 3, the player hasn't seen 2. Prizes can also be fewer
        // than the index, as GetRewards leaves out withdrawn milestones and those completed after
        // the end, hence the floor of 0.
        UnseenMilestones = Math.Max(0, prizes.Length - PlayerSaveState.Instance.Root.EventSave.CurrentMilestoneIndex);
        GrantRewards(prizes, "event_reward", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.RelativeToBalance, false);
        EventCurrencyRewardPair[] exchanges = _eventSettings.eventSettingsData.currencyRewards;
        foreach (EventCurrencyRewardPair pair in exchanges)
        {
            currencyManager.AddCurrencyAmount(
                pair.rewardCurrencyId, _eventSettings.GetCurrencyRewardAmount(pair.rewardCurrencyId), "event-rewards", Vector2.Zero,
                SprayVisuals.Disabled, ParticleCount.Default);
        }

        // From here on EventSettings.CanClaimRewards refuses this event.
        _eventSettings.eventSettingsSavedData.rewardsClaimed = true;
        if (eventCalendar.CurrentEventCalendarItem is { } item)
            AnalyticsMediator.Report(platform => platform.OnEventCollected(item, 0, exchanges.Length));
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _eventSettings = null!;
        _eventEndTimestampInMilliseconds = 0;
        // Reset with the rest, so the count has to be read before the action goes back to the
        // pool.
        UnseenMilestones = 0;
    }
}
