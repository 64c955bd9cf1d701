using Features.NudgeFeature;
using Tests.Features.Cards;
using Veltrane;

namespace Tests.Tutorials;

public class NudgeTests
{
    private const string Cash = "mg01_currency_game", Pearls = "shrd_currency_hard";

    [Fact]
    public void A_player_who_could_hire_help_is_offered_a_tip_and_led_there()
    {
        using WholeGame game = StuckOnHiring();
        game.Tap("Hint");
        game.Host.Run(0.5);
        game.Look(game.Dialog<NudgePopupModal>(), "nudge_dialog");
        game.Tap("Close");
        game.Host.Picture("nudge_button");

        // Left halfway, it is offered again, sooner.
        game.Tap("Hint", "ContinueButton");
        Assert.Equal(("nudge_hire", false), (game.Sequence, game.Sees("Hint")));
        game.Host.Run(1);
        game.Tap("SkipStory");
        game.Host.Run(31);
        game.Tap("Hint", "ContinueButton");
        Assert.True(new Newcomer(game, "nudge").PlayUntil(() => !game.Tutorials.isPlaying, TimeSpan.FromSeconds(20)));
        Assert.True(game.Stats.StageGenerators[0].generatorSavedData.isAutomated);
        game.AssertNothingLeft();
    }

    [Fact]
    public void A_tip_goes_with_its_goal()
    {
        using WholeGame game = StuckOnHiring();
        game.Tap("Hint");
        game.Stats.StageGenerators[0].Automate();
        game.Get<IStage>().ClaimGoal(game.Get<IStage>().activeGoals[0]!);
        game.Host.Step();
        Assert.Equal((false, false), (game.Sees("Hint"), game.Sees("NudgePopupModal(Clone)")));
    }

    [Fact]
    public void A_tip_that_no_longer_holds_is_taken_back_and_comes_again()
    {
        using WholeGame game = StuckOnHiring();
        Assert.True(game.Sees("Hint"));
        double price = game.Stats.StageGenerators[0].costToAutomate;
        game.Hold((Cash, price - 1));
        game.Host.Step();
        Assert.False(game.Sees("Hint"));

        game.Hold((Cash, price));
        game.Host.Run(31);
        game.Tap("Hint", "ContinueButton");
        Assert.Equal("nudge_hire", game.Sequence);
    }

    [Fact]
    public void A_player_far_from_a_sum_gets_pearls_once_and_then_the_sum()
    {
        using var game = new WholeGame(day: 2, tutorials: true);
        game.SkipTutorials();
        game.Stats.StageGenerators[0].Buy();
        game.Get<IStage>().stageSavedData.goalSequenceSavedData[2]!.GoalIndex = 4;
        game.Restart();
        game.SkipTutorials();
        GameTime.TargetFrameRate = 5;
        IGoal goal = game.Get<IStage>().GetGoal("mg01_season002_earn_more")!;
        game.Host.Run(61);
        IGenerator[] shops = [.. game.Stats.StageGenerators.Take(2)];
        game.Give(Cash, shops.Sum(shop => shop.costToBuy + shop.costToAutomate));
        shops[1].Buy();
        Assert.False(game.Sees("Hint"), "A nap pays only where there is help");
        shops[0].Automate();
        game.Host.Run(6);
        game.Tap("Hint", "ContinueButton");
        Assert.Equal((50, "nudge_earn"), (game.Amount(Pearls), game.Sequence));
        game.SkipTutorials();

        game.Get<ICurrencyManager>().RemoveCurrencyAmount(Pearls, 1, "test");
        game.Host.Run(31);
        game.Tap("Hint", "ContinueButton");
        Assert.Equal((49, null, true), (game.Amount(Pearls), game.Sequence, goal.canClaim));
    }

    [Fact]
    public void Every_tip_is_for_a_goal_that_its_handler_helps_with()
    {
        using var host = new GameHost();
        IGoalData[] goals = [.. AuthoredData.Game.ReadDatabase("mg01").Select(record => (record.Asset as IGuidReferenceableAsset<IGoalData>)?.Data).OfType<IGoalData>()];
        string[] wrong =
        [
            .. from tip in Lantern.Templates.Get("Nudges").Peek<NudgeManager>()!.NudgeSettings
               let goal = Array.Find(goals, goal => goal.id == tip.TargetNudgeableId)
               where tip.NudgeHandlerPrototype?.Peek<NudgeHandlerBase>() switch
               {
                   AutomateSpecificGeneratorNudgeHandler => goal is not AutomateSpecificGeneratorGoalData,
                   CollectCurrencyStuckNudgeHandler => goal is not CollectCurrencyGoalData,
                   _ => true,
               }
               select tip.TargetNudgeableId,
        ];
        Assert.True(wrong.Length == 0, "Nudges.xml has these with HireNudge, but no goal to hire help for one shop, or with EarnNudge, but no goal to collect a currency:\n" + string.Join('\n', wrong));
    }

    private static WholeGame StuckOnHiring()
    {
        var game = new WholeGame(day: 2, tutorials: true);
        game.SkipTutorials();
        GameTime.TargetFrameRate = 5;
        game.Stats.StageGenerators[0].Buy();
        game.Host.Run(62);
        Assert.False(game.Sees("Hint"));
        game.Give(Cash, game.Stats.StageGenerators[0].costToAutomate);
        game.Host.Run(6);
        GameTime.TargetFrameRate = 30;
        return game;
    }
}
