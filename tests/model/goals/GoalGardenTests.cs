/*
 * Plays through the GoalGarden stage deed by deed and checks after each one exactly which goals
 * moved and by how much. The local function Moves compares progress before and after a deed and
 * strikes the moved goals off the unmoved set, which must be empty at the end. The deeds build on
 * one another, as units, cards and levels gained earlier decide later amounts, so their order
 * matters.
 */
using System.Numerics;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Model.Goals;

public class GoalGardenTests
{
    [Fact]
    public void What_the_player_does_moves_the_goals_about_it_and_no_others()
    {
        using var host = new GameHost();
        // Some goals are for the season pass only, and the garden has them all.
        Assert.DoesNotContain(ContentCheck.Problems(GoalGarden.Data), problem => !problem.Contains("can't be put into words"));
        Game game = host.NewGame(GoalGarden.Data).Play(GoalGarden.Main);
        IGenerator bakery = game.Business("bakery");
        // Holds the goal objects themselves; the one that takes over slot 0 later has to be added
        // by hand.
        HashSet<IGoal?> unmoved = [.. game.Stage.activeGoals];

        Moves(() => game.Business("mill").Buy(), "spend cash +10", "all units +1");
        Moves(Tell<TimeSkipEvent>, "skip once +1", "skips +1");
        // The goal that follows fits what the mill earns.
        Moves(() => game.Stage.ClaimGoal(game.Stage.activeGoals[0]!), "goals +1");
        unmoved.Add(game.Stage.activeGoals[0]);

        Moves(bakery.Buy, "spend cash +10", "buy bakery +1", "bakery units +1", "all units +1");
        // Ten seconds finish a round, but nothing is paid until someone collects, so no goal may
        // move.
        Moves(() => host.Run(seconds: 10));
        Moves(
            () => bakery.Collect(Vector2.Zero, SprayVisuals.Enabled, 1),
            "collect dynamic +5", "collect cash +5", "collect from bakery +1");
        // Units after the first cost 11 here: 33 for 3 and 88 for the next 8.
        Moves(
            () => bakery.IncrementGeneratorUnit(3),
            "spend cash +33", "3 units for all +1", "4 units for two +1", "bakery units +3", "all units +3");
        // The bakery goes from 4 to 12 units and passes both targets, 5 and 10.
        Moves(
            () => bakery.IncrementGeneratorUnit(8),
            "spend cash +88", "gifts +1", "bakery units +8", "all units +8", "unit targets +2");
        Moves(bakery.Automate, "spend cash +20", "automate two +1", "automate bakery +1");
        // Once automated, the bakery collects by itself: 12 units at 5 each make 60.
        Moves(() => host.Run(seconds: 10), "collect dynamic +60", "collect cash +60", "collect from bakery +1");

        Moves(() => game.Give("coins", 1));
        Moves(() => game.Container.Resolve<ICollectorManager>().GetCollector("jar_data").Collect(2), "collect from jars +2");
        Moves(() => game.Give("pearls", 7), "collect rare +7", "collect tags +7");
        Moves(() => game.Currencies.RemoveCurrencyAmount("pearls", 3, "test"), "spend tags +3");

        Moves(() => game.Give("ann", 3), "collect rare +3", "collect tags +3", "collect Ann +3", "collect any card +3");
        Moves(() => game.Give("oven", 3), "collect any card +3");
        Moves(() => Upgrade("ann"), "spend tags +1", "upgrade Ann +1", "upgrade any +1", "upgrade tags +1");
        // The second upgrade brings ann to level 3, which "upgrade to 3" waits for.
        Moves(() => Upgrade("ann"), "spend tags +1", "upgrade Ann +1", "upgrade any +1", "upgrade tags +1", "upgrade to 3 +1");
        Moves(() => Upgrade("oven"), "upgrade any +1", "upgrade businesses +1");
        Moves(game.Stage.timedCurrencySets[0].TimedCurrencies[0].Buy, "collect any card +1", "buy from shelf +1");

        Moves(Tell<TradeAcceptedEvent>, "trades +1");
        Moves(Tell<RewardedVideoWatchedEvent>, "ads +1");
        Moves(Tell<AdTicketConsumedEvent>, "ads +1");
        Moves(Tell<MilestoneCompleteEvent>, "milestones +1");
        Assert.Empty(unmoved.Select(goal => goal!.goalData.id));

        void Moves(Action deed, params string[] expected)
        {
            // Taken before the deed, since claiming a goal puts another in its slot; progress is
            // then read from the same goals as before.
            IGoal?[] goals = [.. game.Stage.activeGoals];
            double[] before = Array.ConvertAll(goals, goal => goal!.goalSequenceSavedData.Progression);
            deed();
            // Goals come out in slot order, so the expected texts must be in that order too. Only
            // gains count; a fall in progress would not show.
            IEnumerable<(IGoal Goal, double By)> moved = goals
                .Select((goal, slot) => (Goal: goal!, By: goal!.goalSequenceSavedData.Progression - before[slot]))
                .Where(goal => goal.By > 0);
            Assert.Equal(expected, moved.Select(goal => $"{goal.Goal.goalData.id} +{goal.By}"));
            unmoved.ExceptWith(moved.Select(goal => goal.Goal));
        }

        void Upgrade(string card) => game.Currencies.GetUpgradeableCurrency(card)!.Upgrade(game.Content, null!, 0);

        void Tell<T>() where T : class, IPooledEvent => game.Bus.QueueEvent(game.Bus.GetEvent<T>());
    }
}
