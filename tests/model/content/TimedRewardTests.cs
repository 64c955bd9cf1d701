/*
 * Covers a reward that can be claimed again after 300 seconds: its waiting time, what it pays, the
 * bonus for friends and the lookup by id. Tests build the reward with Gift, start it with Begin on
 * the town's bus and timers, and move time on with host.Run. Claiming and granting are separate
 * calls, and their order changes the amount paid.
 */
using Services;
using Tests.Model.Economy;
using UI;
using Veltrane;

namespace Tests.Model.Content;

public class TimedRewardTests
{
    [Fact]
    public void A_reward_waits_after_each_claim()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        TimedReward gift = Gift(town);
        List<bool> claimable = [];
        // Notes whether the gift can be claimed at each change: true after Begin, false after
        // Claim, true when the wait is over.
        town.Bus.SubscribeEventListener<TimedRewardAvailableEvent>(changed => claimable.Add(changed.timedReward.CanClaim), gift);

        gift.Begin(town.Bus, town.Timers);
        gift.Claim();
        host.Run(seconds: 299);
        Assert.False(gift.CanClaim);
        Assert.InRange(gift.TimeRemaining, 0.5f, 1.5f);
        // 299 and 1.1 seconds make 300.1, just past the end of the wait.
        host.Run(seconds: 1.1f);
        Assert.True(gift.CanClaim);
        Assert.Equal([true, false, true], claimable);

        // Another object over the same record goes on where it was.
        gift.Claim();
        host.Run(seconds: 200);
        // The time of the claim lives in the saved data, so the new object has 300 - 200 = 100
        // seconds left.
        var later = new TimedReward(gift.timedRewardData, gift.timedRewardSavedData);
        later.Begin(town.Bus, town.Timers);
        Assert.False(later.CanClaim);
        Assert.InRange(later.TimeRemaining, 99, 101);
    }

    [Theory]
    [InlineData(true, 300)]
    [InlineData(false, 0)]
    public void A_reward_that_grows_is_worth_more_before_the_claim(bool grantFirst, double paid)
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        TimedReward gift = Gift(town);
        gift.Begin(town.Bus, town.Timers);
        gift.Claim();
        host.Run(seconds: 300);

        // Claim restarts the count of seconds. Granting first pays for the 300 that have passed;
        // claiming first leaves 0 to pay for.
        if (!grantFirst)
            gift.Claim();
        gift.GrantRewards(false, SprayVisuals.Enabled, ParticleCount.Medium);
        Assert.Equal(paid, town.CashHeld, tolerance: 2);
    }

    /// <summary>
    /// One soft currency for each friend, up to 25: 40 friends give 25 and 3 give 3.
    /// </summary>
    [Theory]
    [InlineData(40, 25)]
    [InlineData(3, 3)]
    [InlineData(0, 0)]
    public void Friends_add_to_the_gift(int friends, double bonus)
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        town.AddCurrency("soft");
        town.Container.Bind<ISocial>(new Friends(friends));
        TimedReward gift = Gift(town);
        gift.Begin(town.Bus, town.Timers);

        gift.GrantRewards(true, SprayVisuals.Disabled, ParticleCount.Default);
        Assert.Equal(bonus, town.Currencies.GetCurrencyAmount("soft"));
    }

    [Fact]
    public void Timed_rewards_are_found_by_id()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var rewards = new TimedRewardsManager(town.Bus);
        // Both gifts have the id "gift", and the one registered later is the one found.
        TimedReward second = Gift(town);
        rewards.RegisterTimedRewards([Gift(town), second]);
        Assert.Same(second, rewards.GetTimedReward("gift"));
        host.Expect("Timed Reward id: crate not found");
        Assert.Null(rewards.GetTimedReward("crate"));
    }

    /// <summary>Every 300 seconds, one cash for each second since the last claim.</summary>
    private static TimedReward Gift(Town town)
    {
        // The same expression serves as both bounds, which leaves nothing to chance: 300 seconds
        // pay 300, and beyond 1000 the amount stops growing.
        town.Rewards.RegisterReward(town.Create(new ExpressionCurrencyRewardData(
            "seconds", Town.Cash, "Min(secondsSinceLastClaim, 1000)", "Min(secondsSinceLastClaim, 1000)")));
        return new TimedReward(new TimedRewardData("gift", true, "seconds", 300), new TimedRewardSavedData());
    }

    private sealed class Friends(int count) : Social(null!)
    {
        public override int GetCurrentBonusFriendCount() => count;
    }
}
