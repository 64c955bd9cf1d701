using Core.Services.EventLeaderboards;
using Veltrane;

namespace UI;

/// <summary>What the best of the leaderboard win. In an event without one it takes no room.</summary>
public class EventLeaderboardRewards : EventRewardStrip
{
    protected override void SetEventRewards(IEventCalendarItem item)
    {
        IEventSettings settings = item.EventSettings;
        foreach (EventLeaderboardCurrencyAmount reward in settings.GetLeaderboardRewards().FirstOrDefault()?.rewards ?? [])
            AddCard(settings.GetLeaderboardRewardCurrency(reward.currencyId), unlocked: false, reward.currencyAmount);
        Object.SetActive(item.HasLeaderboard());
    }
}
