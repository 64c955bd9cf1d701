/*
 * Pays the currencies attached to a leaderboard entry and marks the leaderboard rewards as
 * claimed. The action is pooled: Load must hand it the entry before Do runs, and OnReturnToPool
 * lets go of it again.
 */
using System.Numerics;
using Core.Analytics;
using Core.Services.EventLeaderboards;
using UI;

namespace Veltrane;

/// <summary>Pays what the player's rank among the event's players is worth.</summary>
public class ClaimEventLeaderboardRewardsAction(
    IRewardManager rewardManager, ICurrencyManager currencyManager, IEventManager eventManager, IEventCalendar eventCalendar)
    : GrantRewardAction(rewardManager, currencyManager, eventManager)
{
    private EventLeaderboardsManager.LeaderboardEntry _leaderboardEntry = null!;

    public override Type[] dispatchAs => DispatchAs<ClaimEventLeaderboardRewardsAction>.Own;

    public void Load(EventLeaderboardsManager.LeaderboardEntry leaderboardEntry) => _leaderboardEntry = leaderboardEntry;

    public override void Do()
    {
        // An entry without a reward pays nothing, yet it is still marked as claimed below.
        EventLeaderboardCurrencyAmount[] rewards = _leaderboardEntry.Reward?.rewards ?? [];
        GrantRewards(
            Array.ConvertAll(rewards, reward => new CurrencyAmount(reward.currencyId, reward.currencyAmount)),
            "event_leaderboard_reward", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.RelativeToBalance, true);
        PlayerSaveState.Instance.Root.EventSave.LeaderboardsSaveData.RewardsClaimed = true;
        (int rank, int tier) = (_leaderboardEntry.Rank, _leaderboardEntry.RewardIndex);
        // Rank and tier were copied to locals, so the report holds the values and not the field
        // that OnReturnToPool empties. Without a current calendar item the report is left out, but
        // the payment stands.
        if (eventCalendar.CurrentEventCalendarItem is { } item)
            AnalyticsMediator.Report(platform => platform.OnEventLeaderboardCollected(item, rank, tier));
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _leaderboardEntry = null!;
    }
}
