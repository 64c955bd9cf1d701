/*
 * Plays single player actions against a small town and checks what they pay, what they save and
 * what they announce on the bus. A test builds its GameHost and Town, adds the currencies, rewards
 * and businesses it needs, and subscribes before it acts, because a listener hears nothing of
 * earlier events. The goal tests go through Offer and Claim, which load an action from the bus and
 * queue it. Results are then read from the town's currencies and from the saved data.
 */
using System.Numerics;
using Veltrane;

namespace Tests.Model.Economy;

public class PlayerActionTests
{
    [Fact]
    public void Of_the_unit_targets_crossed_at_once_only_the_last_pays()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // A reward pays as many gems as its target has units, so the total tells which targets
        // have paid.
        foreach (int units in (int[])[2, 3, 5, 6]) town.AddReward($"target{units}", "gems", units);
        town.AddCurrency("gems");
        // The payout amounts belong to the targets in order. With 3 units two targets are reached
        // and the factor is 4, at 5 units it is 12 and at 6 units 12.5. The growth shown is the
        // ratio of the new factor to the last: 12 / 4 = 3, while 12.5 / 12 is about 1.04 and is
        // left out.
        Generator bakery = town.AddBusiness(
            "bakery",
            new { modifierDatas = new[] { town.PayoutModifier("bakery", 2, 4, 12, 12.5) } },
            targets: [2, 3, 5, 6]);
        town.Open();
        List<(string Source, double[] Multipliers)> shown = [];
        town.Bus.SubscribeEventListener<GeneratorUnitTargetHitRewardsGrantedEvent>(
            hit => shown.Add((hit.source, Array.ConvertAll(hit.multiplierAmounts, multiplier => multiplier.multiplierAmount))));
        town.Give(Town.Cash, 1e6);
        bakery.Buy();
        // Buying gave the first unit, so this goes from 1 to 3 and crosses the targets at 2 and 3
        // together. The 2 gems of the lower one are not paid.
        bakery.IncrementGeneratorUnit(2);
        Assert.Equal(3, town.Currencies.GetCurrencyAmount("gems"));
        Assert.Equal(3 * 10 * 4, bakery.payout);
        bakery.IncrementGeneratorUnit(2);
        bakery.IncrementGeneratorUnit(1);

        Assert.Equal(3 + 5 + 6, town.Currencies.GetCurrencyAmount("gems"));
        // The suffix counts targets from zero. The target at 2 units would be breakpoint_0, which
        // is missing because it was passed over.
        Assert.Equal(["business_bakery_breakpoint_1", "business_bakery_breakpoint_2", "business_bakery_breakpoint_3"], shown.Select(hit => hit.Source));
        // The first hit shows the whole multiplier, the second its growth, the third had too little to show.
        Assert.Equal([[4], [3], []], shown.Select(hit => hit.Multipliers));
    }

    /// <summary>
    /// Cycles last 2 seconds from second 10, and the clock jumps to 15.5. The automated business
    /// has finished cycles at 12 and 14, so it gets 2 * 10 cash and its running cycle still starts
    /// at 14. The manual one is paid for a single cycle however long it waited, and starts afresh
    /// at 15.5.
    /// </summary>
    [Theory]
    [InlineData(true, 14.0)]
    [InlineData(false, 15.5)]
    public void A_collection_keeps_the_phase_of_an_automated_business_only(bool automated, double expectedStart)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery", new { baseSpeed = 2 }, automated: automated);
        town.Timers.SetTime(10_000);
        // Replaces the start that AddOwnedBusiness stamped with the earlier time, and must come
        // before Begin so that production resumes from second 10.
        bakery.generatorSavedData.startProducingTime = 10;
        bakery.Begin();
        // Checks that the new start is already saved when listeners hear of the collection, not
        // just afterwards.
        town.Bus.SubscribeOnce<CollectFromGeneratorAction>(_ => Assert.Equal(expectedStart, bakery.generatorSavedData.startProducingTime));
        town.Timers.SetTime(15_500);
        if (!automated) bakery.Collect(Vector2.Zero, SprayVisuals.Enabled, 1);

        Assert.Equal(automated ? 20 : 10, town.CashHeld);
        Assert.Equal(expectedStart, bakery.generatorSavedData.startProducingTime);
    }

    [Fact]
    public void An_upgrade_tells_what_was_spent()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency recipe = town.AddCard("recipe", [3, 5], town.PayoutModifier(null, 1, 2));
        town.Give("recipe", 4);
        (double Cards, double Hard, int Level) spent = default;
        town.Bus.SubscribeEventListener<UpgradeCurrencyAction>(
            upgrade => spent = (upgrade.SpentCards, upgrade.SpentCurrencyHard, upgrade.newIndex));
        // The first call takes 3 of the 4 cards. The second needs 5 and finds 1, so it must change
        // nothing: had it gone through, the listener would have overwritten the recorded level 1.
        recipe.Upgrade(town.Content, null!, 7);
        recipe.Upgrade(town.Content, null!, 7);

        Assert.Equal((3, 7, 1), spent);
        Assert.Equal(1, recipe.Get());
    }

    [Theory]
    [InlineData(CurrencyType.EventCurrency, true, SprayVisuals.ManuallyCalled)]
    [InlineData(CurrencyType.CardCharacter, false, SprayVisuals.Disabled)]
    public void A_claimed_goal_pays_and_its_slot_moves_on(CurrencyType type, bool simple, SprayVisuals spray)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddCurrency("prize", type);
        town.AddReward("reward", "prize", 12);
        IGoal goal = Offer(town, "reward");
        Assert.Equal(20, goal.goalSequenceSavedData.DynamicTargetProgression);
        goal.goalSequenceSavedData.Progress(20);

        bool wasSimple = false;
        // Starting from 0 makes the test fail if no claim is announced, even in the row where
        // wasSimple is expected to be false.
        double paid = 0;
        town.Bus.SubscribeEventListener<CurrencyChangedEvent>(changed => Assert.Equal(("goal_1", spray), (changed.source, changed.sprayVisuals)));
        town.Bus.SubscribeEventListener<ClaimGoalAction>(claim =>
        {
            wasSimple = claim.IsSimpleCurrencyReward;
            paid = Assert.Single(claim.rewardResults).currencyAmount;
        });
        Claim(town, goal);

        Assert.Equal((simple, 12), (wasSimple, paid));
        Assert.Equal(12, town.Currencies.GetCurrencyAmount("prize"));
        Assert.Equal((1, 0.0), (goal.goalSequenceSavedData.GoalIndex, goal.goalSequenceSavedData.Progression));
    }

    [Fact]
    public void A_goal_whose_reward_cannot_be_claimed_now_stays_claimable()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.Rewards.RegisterReward(new LockedReward());
        IGoal goal = Offer(town, "locked");
        goal.goalSequenceSavedData.Progress(20);
        // One claim is expected to report the failure twice, hence two identical expectations,
        // both set before the claim.
        host.Expect("Failed to grant reward: locked");
        host.Expect("Failed to grant reward: locked");
        Claim(town, goal);

        Assert.Equal((0, 20.0), (goal.goalSequenceSavedData.GoalIndex, goal.goalSequenceSavedData.Progression));
    }

    /// <summary>
    /// Creates a goal of 20 with fresh saved data and announces it through the bus. The action has
    /// to be loaded with the goal before it is queued. The reward is named by id alone, so the test
    /// registers it beforehand.
    /// </summary>
    private static IGoal Offer(Town town, string rewardId)
    {
        IGoal goal = Town.Author<UseTimeSkipGoalData>(new { id = "goal", amount = 20, rewardId })
            .CreateGoal(new GoalSequenceSavedData(1), new DifficultyManager(), town.Bus);
        var action = town.Bus.GetAction<CreateGoalAction>();
        action.Load(goal);
        town.Bus.QueueAction(action, goal);
        return goal;
    }

    /// <summary>
    /// Reading town.Stage here builds the stage on first use. It has no goals of its own, since
    /// these tests hand the goal straight to the action.
    /// </summary>
    private static void Claim(Town town, IGoal goal)
    {
        var action = town.Bus.GetAction<ClaimGoalAction>();
        action.Load(goal, town.Stage);
        town.Bus.QueueAction(action, goal);
    }

    /// <summary>
    /// Stands for both the reward and its data, so CreateReward can return the same object. It says
    /// that it has rewards but can't be claimed, which makes the refusal come from CanClaim.
    /// </summary>
    private sealed class LockedReward : IReward, IRewardData
    {
        public string id => "locked";
        public bool isContentSpecific => false;
        public IRewardData rewardData => this;
        public bool CanClaim() => false;
        public bool HasRewards() => true;
        public CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext) => [];
        public Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(object? optionalExpressionContext) => [];
        public Dictionary<string, ICurrency> CalculateValidRewardCurrencies() => [];

        public IReward CreateReward(
            ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager, IContent? content) => this;
    }
}
