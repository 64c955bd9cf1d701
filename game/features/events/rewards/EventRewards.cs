/*
 * Adds a card for each currency of each milestone, in order, and gives the base strip the scroll
 * target for the first milestone not yet reached.
 */
using Veltrane;

namespace UI;

/// <summary>What the milestones pay, with those ticked that were reached in time.</summary>
public class EventRewards : EventRewardStrip
{
    protected override void SetEventRewards(IEventCalendarItem item)
    {
        // Capped at the event's end, so milestones that fall due later don't count as reached.
        long time = Math.Min(Services.Resolve<ITimerService>().timestampInMilliseconds, item.EndTimestampInMilliseconds);
        int reached = item.EventSettings.GetRewards(time).Length;
        MilestoneRewardTarget[] targets = item.EventSettings.eventSettingsData.milestoneRewardTargets;
        for (int i = 0; i < targets.Length; i++)
        {
            foreach (MilestoneCurrencyRewardPair reward in targets[i].rewardCurrencies) AddCard(reward.currency, unlocked: i < reached, reward.amount);
            // Aims one milestone before the next one, and the first positive value is kept: with
            // 10 targets and 4 reached, i = 4 gives 3 / 10 = 0.3.
            if (i >= reached && _nextMilestoneScrollLocation <= 0) _nextMilestoneScrollLocation = (i - 1f) / targets.Length;
        }
    }
}
