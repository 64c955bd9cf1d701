/*
 * Checks how goals count progress, when they can be claimed, what they report about data that
 * doesn't fit and how they come through a restart. The tests set up a Town from a GameHost, add
 * businesses, cards and goals, and then call Open, after which the goals stand in
 * town.Stage.activeGoals; the last test plays a whole Game instead. Listeners and expected reports
 * have to be in place before Open, because opening already tells progress and reports faults. A
 * restart hands the save from Close to a new town, which must be given its content again before it
 * opens.
 */
using Core;
using Features.NudgeFeature;
using Services.Notifications;
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Model.Goals;

public class GoalTests
{
    /// <summary>
    /// Opening tells the 0, the first 20 spent make 20, and the next 20 would make 40 but are held
    /// at 30. The 5 gained and the last 20 spent add no entry, so the exact list also proves that
    /// gaining doesn't count and that a finished goal falls silent.
    /// </summary>
    [Fact]
    public void A_goal_holds_its_progress_at_the_target_and_then_hears_no_more()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var spend = new SpendCurrencyGoalData("spend", "", Town.Cash, 30);
        town.AddGoals(spend);
        List<string> told = Listen(town);
        town.Open();
        town.Give(Town.Cash, 100);
        Spend(town, 20);
        town.Gain(Town.Cash, 5);
        Spend(town, 20);
        Spend(town, 20);
        Assert.Equal(["0 of 30", "20 of 30", "30 of 30"], told);

        // After a restart it tells once more where it stands.
        town = host.NewTown(town.Close());
        town.AddGoals(spend);
        told = Listen(town);
        town.Open();
        Spend(town, 20);
        // The entry comes from opening the town. The 20 spent afterwards add none, since the
        // restored goal is already at its target.
        Assert.Equal(["30 of 30"], told);
        Assert.True(town.Stage.activeGoals[0]!.canClaim);
    }

    /// <summary>
    /// With an amount of 0 the share done is zero divided by zero, hence NaN. The queued time skip
    /// shows that doing what the goal is about doesn't make it claimable either.
    /// </summary>
    [Fact]
    public void A_goal_for_nothing_is_reported_and_cannot_be_claimed()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddGoals(Town.Author<UseTimeSkipGoalData>(new { id = "free", amount = 0 }));
        host.Expect("[UseTimeSkipGoal][id: free]: the amount from the goal data must be greater or equal 0");
        town.Open();
        town.Bus.QueueEvent(new TimeSkipEvent());
        Assert.Equal((float.NaN, false), (town.Stage.activeGoals[0]!.normalizedProgress, town.Stage.activeGoals[0]!.canClaim));
    }

    [Fact]
    public void Unit_targets_that_were_counted_still_count_after_a_restart()
    {
        using var host = new GameHost();
        string? save = null;
        // The bakery has only four of the five targets that the goal asks for.
        Town town = Settle();
        Generator bakery = Bakery(town);
        town.Give(Town.Cash, 1e6);
        bakery.Buy();
        // Buying brings the first unit and this adds three, so the bakery holds 4: the targets 2,
        // 3 and 4 are reached and 5 is still ahead.
        bakery.IncrementGeneratorUnit(3);
        Assert.Equal((3, 4), Progress(town));

        save = town.Close();
        town = Settle();
        Assert.Equal((3, 4), Progress(town));
        Assert.False(town.Stage.activeGoals[0]!.canClaim);
        // The fifth unit reaches the one target left. Had the restart forgotten the other three,
        // the goal would now stand at 1 of 4.
        Bakery(town).IncrementGeneratorUnit(1);
        Assert.True(town.Stage.activeGoals[0]!.canClaim);

        // Reads the captured save, which is null for the first town. The result of Close has to be
        // stored there before the second call, or the new town would start empty.
        Town Settle()
        {
            Town settled = host.NewTown(save);
            foreach (int units in (int[])[2, 3, 4, 5]) settled.AddReward($"target{units}", Town.Cash, 1);
            settled.AddBusiness("bakery", targets: [2, 3, 4, 5]);
            settled.AddGoals(new HitGeneratorUnitTargetsGoalData("targets", "", 5));
            return settled.Open();
        }

        static Generator Bakery(Town town) => (Generator)town.Stage.generators[0];

        static (double, double) Progress(Town town) =>
            (town.Stage.activeGoals[0]!.goalSequenceSavedData.Progression, town.Stage.activeGoals[0]!.targetProgression);
    }

    [Fact]
    public void What_the_player_has_done_before_counts_where_a_goal_is_about_what_is_there()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        List<double> expected = [];
        town.AddOwnedBusiness("mill", units: 20);
        town.AddOwnedBusiness("inn", units: 4, automated: false);
        town.AddBusiness("bakery");
        // Ann has one upgrade left, ben two and cleo none; the upgrade goals below depend on these
        // numbers.
        AddCharacter(town, "ann", level: 2, maxLevel: 3);
        AddCharacter(town, "ben", level: 5, maxLevel: 7);
        AddCharacter(town, "cleo", level: 0, maxLevel: 0);

        Check(new AutomateGeneratorsGoalData("", "", 3), progress: 1);
        Check(new AutomateSpecificGeneratorGoalData("", "", "mill"), progress: 1);
        Check(new BuySpecificGeneratorGoalData("", "", "inn"), progress: 1);
        Check(new BuySpecificGeneratorGoalData("", "", "bakery"), progress: 0);
        Check(new GetGeneratorUnitsForSpecificGeneratorGoalData("", "", "mill", 25), progress: 20);
        // The mill's 20 units and the inn's 4 make 24. Both have the 4 units that the next goal
        // asks for, but only the mill has the 5 of the one after it. The bakery isn't bought and
        // adds nothing.
        Check(new GetTotalGeneratorUnitsGoalData("", "", 50), progress: 24);
        Check(new GetGeneratorUnitsForAllGeneratorsGoalData("", "", 4), progress: 2);
        Check(new GetGeneratorUnitsForGeneratorsGoalData("", "", 5, 2), progress: 1);
        // Past collecting leaves nothing in the town to count, so this starts at 0 although the
        // mill is owned and automated.
        Check(new CollectFromSpecificGeneratorGoalData("", "", "mill", 5), progress: 0);

        Check(new GetUpgradesForSpecificCurrencyGoalData("", "", "ben", 6), progress: 5);
        // Levels are stored from 0, so the player's level 3 is a stored 2: ann at 2 and ben at 5
        // have reached it, cleo at 0 has not.
        Check(new UpgradeCurrencyTypeToLevelGoalData("", "", CurrencyType.CardCharacter, 3, 3), progress: 2);
        // Three upgrades are left, and two more could never be done.
        Check(new UpgradeAnyCurrencyGoalData("", "", 5), progress: 2);
        // Two upgrades fit into the three that are left, so nothing is credited in advance,
        // whereas the goal for five starts at 5 - 3 = 2.
        Check(new UpgradeCurrencyTypeGoalData("", "", CurrencyType.CardCharacter, 2), progress: 0);

        town.Open();
        // Goals and expected values are paired by position, which holds because Check adds to both
        // in the same step. The type is compared with itself only to name the kind of goal when an
        // assertion fails.
        foreach ((IGoal? goal, double progress) in town.Stage.activeGoals.Zip(expected))
            Assert.Equal((goal!.GetType(), progress), (goal.GetType(), goal.goalSequenceSavedData.Progression));

        void Check(IGoalData goal, double progress)
        {
            town.AddGoals(goal);
            expected.Add(progress);
        }
    }

    /// <summary>
    /// Opening counts business0, which is automated from the start, and automating it again must
    /// not raise the count. Then business1 makes 2 and business2 makes 3, while business3 comes
    /// after the target and is not told.
    /// </summary>
    [Fact]
    public void Each_business_is_counted_once()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator[] businesses = [.. Enumerable.Range(0, 4).Select(i => town.AddOwnedBusiness($"business{i}", automated: i == 0))];
        town.AddGoals(new AutomateGeneratorsGoalData("automate", "", 3));
        List<string> told = Listen(town);
        town.Open();
        town.Give(Town.Cash, 1e6);
        foreach (Generator business in businesses) business.Automate();
        Assert.Equal(["1 of 3", "2 of 3", "3 of 3"], told);
    }

    /// <summary>
    /// The target is the payout per second times 100 seconds. Automated, the bakery and the mill
    /// give (3 + 5) * 100 = 800; otherwise their average gives 4 * 100 = 400. The sawmill pays in
    /// wood and the inn isn't owned, so neither may change the result.
    /// </summary>
    [Theory]
    // Two of the three automated businesses pay cash.
    [InlineData(true, 800)]
    // None is automated: the average of those that pay cash.
    [InlineData(false, 400)]
    public void A_dynamic_goal_asks_for_what_the_businesses_earn_in_its_time(bool automated, double target)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddCurrency("wood");
        town.AddOwnedBusiness("bakery", new { basePayout = 3, baseSpeed = 1 }, automated: automated);
        town.AddOwnedBusiness("mill", new { basePayout = 5, baseSpeed = 1 }, automated: automated);
        town.AddOwnedBusiness("sawmill", new { basePayout = 7, baseSpeed = 1, payoutCurrencyId = "wood" }, automated: automated);
        town.AddBusiness("inn", new { basePayout = 9, baseSpeed = 1 });
        town.AddGoals(new DynamicCollectCurrencyGoalData("earn", "", Town.Cash, 100, 1));
        town.Open();
        Assert.Equal(target, town.Stage.activeGoals[0]!.targetProgression);
    }

    [Fact]
    public void A_dynamic_goal_offered_while_nothing_earns_gets_its_target_when_something_does()
    {
        using var host = new GameHost();
        Town town = Settle();
        // Each time the target is asked for.
        for (int i = 0; i < 6; i++) host.Expect("calculated sum of all the purchased generators' payout is less than or equal to 0");
        town.Open();
        town.Give(Town.Cash, 100);
        town.Stage.generators[0].Buy();
        town.Gain(Town.Cash, 100);
        // Buying the bakery doesn't give the goal a target while the town runs; the saved one
        // stays 0 until the next start.
        Assert.Equal(0, town.Stage.activeGoals[0]!.goalSequenceSavedData.DynamicTargetProgression);

        town = Settle(town.Close()).Open();
        // Now the bakery is owned when the town opens, so a target can be worked out, and it is
        // kept in the saved data.
        Assert.Equal(100, town.Stage.activeGoals[0]!.goalSequenceSavedData.DynamicTargetProgression);
        town.Gain(Town.Cash, 100);
        Assert.True(town.Stage.activeGoals[0]!.canClaim);

        // Leaves the town closed, so that the first caller can announce the expected reports
        // before opening it.
        Town Settle(string? save = null)
        {
            Town settled = host.NewTown(save);
            settled.AddBusiness("bakery");
            settled.AddGoals(new DynamicCollectCurrencyGoalData("earn", "", Town.Cash, 100, 1));
            return settled;
        }
    }

    /// <summary>
    /// Each goal names something that the town lacks. What is done after opening, with cash, the
    /// bakery and ann, still moves several of them, so that a mistake in the data doesn't leave the
    /// player stuck; the expected numbers are where the goals stand at the end.
    /// </summary>
    [Fact]
    public void A_goal_about_something_that_is_not_there_is_reported_and_can_still_be_reached()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        List<double> expected = [];
        town.AddBusiness("bakery");
        AddCharacter(town, "ann", level: 0, maxLevel: 3);

        Check(new CollectCurrencyGoalData("a", "", "none", 100), 100, "no currency of id none detected in this content.");
        Check(new SpendCurrencyGoalData("b", "", "none", 100), 100, "goalData.currencyId does not exist in this stage.");
        Check(
            new GetUpgradesForSpecificCurrencyGoalData("c", "", "none", 2), 1,
            "goal initialised without ICurrency of id: none",
            "goal initialised without an IUpgradeableCurrency that implements IUpgradeable.");
        Check(new BuySpecificGeneratorGoalData("d", "", "none"), 1, "no Generator with id none in provided Generator array");
        Check(new AutomateSpecificGeneratorGoalData("e", "", "none"), 0, "No Generator with id none in provided Generator array");
        Check(new GetGeneratorUnitsForSpecificGeneratorGoalData("f", "", "none", 5), 1, "no Generator with id none in provided Generator array");
        // Nobody could ever do these upgrades.
        Check(
            new UpgradeCurrencyTypeGoalData("g", "", CurrencyType.CardBusiness, 2), 2,
            "goal asked for upgrades but there is no IUpgradeableCurrency of type in the stage.",
            "goal asked for upgrades beyond all IUpgradeableCurrency's types available upgrades.");
        // A missing rarity or an empty list of tags lets no other currency count in its place: the
        // cash and the card gained below leave both goals at 0.
        Check(new CollectCurrenciesOfRarityGoalData("h", "", "none", 5), 0, "no currency of rarity none detected in this content.");
        Check(new CollectCurrenciesWithTagsGoalData("i", "", [], 5), 0, "no currency with the following tag ids  detected in this content.");

        town.Open();
        town.Gain(Town.Cash, 100);
        town.Stage.generators[0].Buy();
        town.Gain("ann", 1);
        town.Currencies.GetUpgradeableCurrency("ann")!.Upgrade(town.Content, null!, 0);
        Assert.Equal(expected, town.Stage.activeGoals.Select(goal => goal!.goalSequenceSavedData.Progression));
        town.Close();

        // The expected text begins in the middle of the tag, at the end of the class name, so one
        // pattern serves all these goal classes while the id still ties a report to its goal.
        void Check(IGoalData goal, double progress, params string[] reports)
        {
            town.AddGoals(goal);
            expected.Add(progress);
            foreach (string report in reports) host.Expect($"Goal][id: {goal.id}]: {report}");
        }
    }

    [Fact]
    public void A_goal_has_its_nudge_while_it_is_active()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddBusiness("bakery");
        town.AddGoals(new AutomateSpecificGeneratorGoalData("automate", "", "bakery"));
        town.Open();
        var goal = (AutomateSpecificGeneratorGoal)town.Stage.activeGoals[0]!;
        Assert.Null(goal.nudgeSettings);

        var nudge = new NudgeSettingsBase { TargetNudgeableId = "automate", NudgeHandlerPrototype = Lantern.Templates.Get("HireNudge") };
        var nudges = new SceneObject("Nudges");
        // The object stays inactive until the manager has its settings, so that it never wakes up
        // without them. The first entry has no target id and must be passed over for the one that
        // names the goal.
        nudges.SetActive(false);
        nudges.Add<NudgeManager>().NudgeSettings = [new NudgeSettingsBase(), nudge];
        nudges.SetActive(true);
        Assert.Same(nudge, goal.nudgeSettings);
    }

    [Fact]
    public void A_player_who_leaves_is_called_back_when_the_cash_for_a_goal_has_come_together()
    {
        using var host = new GameHost();
        Game game = host.NewGame(GoalGarden.Data).Play(GoalGarden.Main);
        var notes = new NotificationLog();
        game.Container.Bind<IZuvirevizurozasManager>(notes);
        NotificationPromptSaveData.Instance!.PromptAccepted = true;
        // Nothing earns yet, so there is no time to announce. The prompt is already accepted,
        // which leaves the missing income as the reason for the silence.
        Leave();
        Assert.Empty(notes.Heard);

        // 100,000 at half a coin a second.
        game.Business("mill").Buy();
        game.Business("mill").Automate();
        Leave();
        // Twice as much for the first 1000 seconds.
        game.Modifiers.GetModifier<TimedBoost>("festival")!.IncrementDuration();
        Leave();
        Assert.Equal(["NormalCollectCashRewardReady in 200000", "NormalCollectCashRewardReady in 199000"], notes.Heard);

        // Not for a minute.
        game.Give("cash", 99_940);
        Leave();
        game.Give("cash", 1);
        notes.Ready = false;
        Leave();
        Assert.Equal(2, notes.Heard.Count);

        void Leave()
        {
            host.Focus(false);
            host.Focus(true);
        }
    }

    /// <summary>
    /// The card gets a price for each level from 0 to maxLevel, so maxLevel 3 makes four entries
    /// and maxLevel 0 leaves nothing to upgrade. The level is raised directly in the saved data; it
    /// must not exceed maxLevel, as the loop ends only when currentLevel gets there.
    /// </summary>
    private static void AddCharacter(Town town, string id, int level, int maxLevel)
    {
        object price = new { upgradeRequirements = new[] { new { requirementId = id, requiredAmount = 1 } } };
        UpgradeableCurrency card = town.AddCard(new
        {
            id,
            currencyType = nameof(CurrencyType.CardCharacter),
            upgradeLevelDatas = Enumerable.Repeat(price, maxLevel + 1),
        });
        while (card.currentLevel < level) card.upgradeableSavedData.Upgrade();
    }

    private static void Spend(Town town, double amount) => town.Currencies.RemoveCurrencyAmount(Town.Cash, amount, "test");

    /// <summary>Every progress that goals tell from now on.</summary>
    private static List<string> Listen(Town town)
    {
        List<string> told = [];
        town.Bus.SubscribeEventListener<GoalProgressedEvent>(
            progressed => told.Add($"{progressed.currentProgression} of {progressed.targetProgression}"));
        return told;
    }
}
