/*
 * Takes the kinds of goals and task actions from the authored files, puts each on offer, does a
 * fitting deed in the game and checks that the saved progress has moved. GoalDeeds and TaskDeeds
 * pair each kind with its deed, so a newly authored kind fails until it has an entry there. The
 * goal version of Offer writes the goal into the save and restarts the game, while the one for
 * tasks plays through days until the task turns up. Other tests use such written saves to stand
 * for those of older versions.
 */
using System.Text.RegularExpressions;
using Features.GamePass;
using Tests.Features.SeasonPass;
using UI.Modals;
using Veltrane;

namespace Tests.Model.Goals;

/// <summary>Every kind of goal and task that is authored hears of what the player does on the screen.</summary>
public class GoalsInPlayTests
{
    /// <summary>
    /// Not a day of the game but a mark for goals of the event: the game then starts on day 7, an
    /// hour into the Kite Days, and enters the event.
    /// </summary>
    private const int InKiteDays = 0;

    // A day that has a goal of the kind, and what its first such goal asks for.
    private static readonly Dictionary<string, (int Day, Action<WholeGame> Deed)> GoalDeeds = new()
    {
        [nameof(BuySpecificGeneratorGoalData)] = (3, Deeds.WorkInAllShops),
        [nameof(CollectCurrencyGoalData)] = (3, Deeds.SellBread),
        [nameof(CollectFromSpecificGeneratorGoalData)] = (4, Deeds.WorkInAllShops),
        [nameof(GetGeneratorUnitsForSpecificGeneratorGoalData)] = (3, Deeds.WorkInAllShops),
        [nameof(GetGeneratorUnitsForGeneratorsGoalData)] = (4, Deeds.WorkInAllShops),
        [nameof(GetGeneratorUnitsForAllGeneratorsGoalData)] = (3, Deeds.WorkInAllShops),
        [nameof(GetTotalGeneratorUnitsGoalData)] = (3, Deeds.WorkInAllShops),
        [nameof(HitGeneratorUnitTargetsGoalData)] = (3, Deeds.WorkInAllShops),
        [nameof(AutomateGeneratorsGoalData)] = (3, Deeds.AutomateAllShops),
        [nameof(AutomateSpecificGeneratorGoalData)] = (3, Deeds.AutomateAllShops),
        [nameof(SpendCurrencyGoalData)] = (5, Deeds.RenovateFirstShop),
        [nameof(UpgradeCurrencyTypeGoalData)] = (2, Deeds.RenovateFirstShop),
        [nameof(UpgradeAnyCurrencyGoalData)] = (InKiteDays, Deeds.RenovateFirstShop),
        [nameof(GetUpgradesForSpecificCurrencyGoalData)] = (12, Deeds.RenovateLastShop),
        [nameof(CollectUpgradeableCurrencyGoalData)] = (3, Deeds.OpenFreeCrate),
        [nameof(MakeTradeGoalData)] = (3, Deeds.TradeAtTheQuay),
    };

    private static readonly Dictionary<string, Action<WholeGame>> TaskDeeds = new()
    {
        ["CollectCards"] = Deeds.OpenFreeCrate,
        ["CollectFromRepeaters"] = Deeds.EmptyTheWell,
        ["CompleteGoals"] = Deeds.ClaimGoal,
        ["CompleteMilestones"] = Deeds.ReachMilestone,
        ["DoTrades"] = Deeds.TradeAtTheQuay,
        ["OpenCrate"] = Deeds.OpenFreeCrate,
        ["PurchaseCardsFromStore"] = Deeds.BuyCardFromTheShelf,
        ["SpendSoftCurrency"] = Deeds.TrainHazel,
        ["UpgradeBusinesses"] = Deeds.RenovateFirstShop,
        ["UpgradeCharacters"] = Deeds.TrainHazel,
        ["UseTimeSkip"] = Deeds.TakeNap,
        ["WatchRewardAds"] = Deeds.WatchWeatherFilm,
    };

    public static TheoryData<string> GoalKinds => [.. Authored("data/", @"""kind"": ""(\w+GoalData)""")];

    public static TheoryData<string> TaskActions => [.. Authored("server/", @"""Action"": ""(\w+)""")];

    [Theory]
    [MemberData(nameof(GoalKinds))]
    public void A_days_goal_moves(string kind)
    {
        (int day, Action<WholeGame> deed) = GoalDeeds[kind];
        using WholeGame game = day == InKiteDays ? new(day: 7, at: Festivities.KiteDays.AddHours(1)) : new(day);
        if (day == InKiteDays) game.EnterEvent();
        GoalSequenceSavedData slot = Offer(game, kind).goalSequenceSavedData;
        // Read after the restart in Offer, because goals about what is already there may start
        // above 0. Only a rise from here proves that the deed was heard.
        double before = slot.Progression;

        deed(game);

        Assert.True(slot.Progression > before, $"{slot.GoalId} stays at {before} of {slot.DynamicTargetProgression}");
    }

    [Fact]
    public void A_goal_that_an_older_version_offered_for_less_can_be_completed()
    {
        const string Kind = nameof(GetGeneratorUnitsForAllGeneratorsGoalData);
        using var game = new WholeGame(GoalDeeds[Kind].Day);
        // Set before Offer, whose restart lets the goal count the shops anew. The saved progress
        // is 0, so the goal can be claimed only through these units.
        foreach (IGenerator shop in game.Stats.StageGenerators) shop.generatorSavedData.generatorUnit = 1000;
        IGoal goal = Offer(game, Kind, storedTarget: 1);
        Assert.True(goal.canClaim, $"{goal.goalSequenceSavedData.Progression} of {goal.targetProgression}");
    }

    [Theory]
    [InlineData(nameof(CollectCurrencyGoalData))]
    [InlineData(nameof(GetTotalGeneratorUnitsGoalData))]
    [InlineData(nameof(AutomateGeneratorsGoalData))]
    [InlineData(nameof(UpgradeCurrencyTypeGoalData))]
    public void A_goal_that_was_reached_stays_reached_when_a_later_version_asks_for_more(string kind)
    {
        using var game = new WholeGame(GoalDeeds[kind].Day);
        // Stands for a save in which the goal asked for 1 and got it. It must remain claimable
        // whatever the authored amount is now.
        IGoal goal = Offer(game, kind, storedTarget: 1, progress: 1);
        Assert.True(goal.canClaim, $"{goal.goalSequenceSavedData.Progression} of {goal.targetProgression}");
    }

    [Fact]
    public void A_reached_goal_stays_on_offer_when_a_later_version_moves_it_in_its_slot()
    {
        using var game = new WholeGame(day: 3);
        IStage stage = game.Stats.CurrentStage!;
        // The save below puts the last goal of the sequence at index 1, both in GoalIndex and at
        // the end of its GoalId. Only a sequence of more than two goals tells the two apart: then
        // the goal must be found by its id, not by its index.
        string moved = stage.stageData.goalDataSequences[0].goalIds[^1];
        stage.stageSavedData.goalSequenceSavedData[0] =
            new GoalSequenceSavedData(0) { GoalId = $"{moved}_0_1", GoalIndex = 1, DynamicTargetProgression = 2, Progression = 2 };
        game.Restart();
        IGoal goal = game.Stats.CurrentStage!.activeGoals[0]!;
        Assert.Equal((moved, true), (goal.goalData.id, goal.canClaim));
    }

    [Theory]
    [MemberData(nameof(TaskActions))]
    public void A_task_of_the_pass_moves(string action)
    {
        using var play = new PassPlay();
        string slot = Offer(play, action);
        // A task that was already under way would make the last check meaningless.
        Assert.Equal(0, play.Progress(slot));

        TaskDeeds[action](play.Game);

        Assert.True(play.Progress(slot) > 0);
    }

    /// <summary>
    /// Reads each file in the folder and keeps the first group of each match, once and sorted, so
    /// the test cases have a steady order. The patterns expect exactly one space after the colon;
    /// an entry written otherwise would go untested without a word.
    /// </summary>
    private static IEnumerable<string> Authored(string folder, string pattern) => ContentPack.Default.List(folder)
        .SelectMany(file => Regex.Matches(ContentPack.Default.ReadText(file), pattern), (_, match) => match.Groups[1].Value).Distinct().Order();

    // As if those before it in its slot had been claimed.
    [Fact]
    public void A_day_that_was_done_stays_done_when_a_later_version_asks_for_more_goals()
    {
        using var game = new WholeGame(day: 3);
        // Makes sure that goals are still open. After the restart only the mark in the save can
        // let the player ascend.
        Assert.False(game.Stats.CurrentStage!.CanAscend());
        game.Stats.CurrentStage.stageSavedData.MarkAscensionReady();
        game.Restart();
        game.Tap("GiverButton");
        game.Dialog<AscensionConfirmModal>();
    }

    /// <summary>
    /// Replaces the saved state of the first slot whose sequence has a goal of this kind, then
    /// restarts so that the game builds its goal from it. First throws if the day has no such goal,
    /// so the days in GoalDeeds must match the data.
    /// </summary>
    private static IGoal Offer(WholeGame game, string kind, double storedTarget = 0, double progress = 0)
    {
        IStage stage = game.Stats.CurrentStage!;
        var data = game.Get<IStaticDataManager>();
        (int slot, int place) = stage.stageData.goalDataSequences
            .Select((sequence, slot) => (slot, place: Array.FindIndex(sequence.goalIds, id => data.GetData<IGoalData>(id)!.GetType().Name == kind)))
            .First(found => found.place >= 0);
        stage.stageSavedData.goalSequenceSavedData[slot] =
            new GoalSequenceSavedData(slot) { GoalIndex = place, DynamicTargetProgression = storedTarget, Progression = progress };
        // Asked before the restart, which leads out of the event; its stage must be entered again
        // before the goal can be looked up.
        bool inEvent = game.Stats.IsInEvent;
        game.Restart();
        game.Host.Run(1);
        if (inEvent) game.EnterEvent();
        game.CloseDialogs();
        // The stage is fetched anew, because the one from above belongs to the time before the
        // restart.
        IGoal goal = game.Stats.CurrentStage!.activeGoals[slot]!;
        Assert.Equal(kind, goal.goalData.GetType().Name);
        return goal;
    }

    // Quests make way when they are claimed, and the daily tasks with the day.
    private static string Offer(PassPlay play, string action)
    {
        for (int day = 0; day < 5; day++)
        {
            // A copy of the slots that offer something. The filter keeps AsksForIt from meeting an
            // empty slot, and the copy keeps the loop independent of what claiming changes.
            string[] slots = [.. play.Pass.TaskScheduler.TasksSlots.Keys.Where(slot => play.Offered(slot) is not null)];
            if (Array.Find(slots, AsksForIt) is { } found) return found;
            foreach (string slot in slots.Where(slot => slot.StartsWith("Quest"))) play.Claim(play.Offered(slot)!);
            play.Wait(TimeSpan.FromDays(1));
        }
        // Reached when five rounds of claiming quests and waiting a day have not brought the
        // action up.
        throw new InvalidOperationException($"No task asks for {action}.");

        bool AsksForIt(string slot) => play.Facade.GamePassRunner.GetTaskData<TaskModel>(play.Offered(slot)!.GetState()).Action == action;
    }
}
