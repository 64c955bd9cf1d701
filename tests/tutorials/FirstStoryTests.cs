using System.Numerics;
using Tests.Features.Cards;
using UI;
using Veltrane;

namespace Tests.Tutorials;

public class FirstStoryTests
{
    private const string Cash = "mg01_currency_game";

    [Fact]
    public void A_newcomer_gets_through_the_first_day_by_what_the_game_shows()
    {
        using var game = new WholeGame(tutorials: true);
        GameTime.TargetFrameRate = 10;
        var newcomer = new Newcomer(game, pictures: "story_day1");
        bool isDone = newcomer.PlayUntil(() => game.Stats.CurrentStageIndex == 1 && game.Sees("BuyButton"), TimeSpan.FromHours(1));
        game.Host.Picture("story_day1_end");
        Assert.True(isDone, "Stuck after " + string.Join(", ", newcomer.Seen));
        Assert.Equal(
            ["ferry", "shutters", "open", "collect", "collect_more", "customers", "goals", "play", "green_goal", "tired_arms", "hire", "many_at_once", "targets", "dusk_1"],
            newcomer.Seen.Where(frame => frame is not ("confirm_dialog" or "start_hints")).Take(14));
    }

    [Fact]
    public void A_story_starts_over_after_quitting_until_it_has_ended_and_the_smart_pointer_comes_back()
    {
        using var game = new WholeGame(tutorials: true, language: "DE");
        game.Host.Run(1);
        game.Look(game.Tutorials, "story_german");
        game.Tap("NextFrame");
        Assert.Equal("shutters", game.Frame);
        game.Restart();
        Assert.Equal("ferry", game.Frame);

        game.Host.Run(1);
        game.Tap("SkipStory", "SkipStory");
        game.AssertNothingLeft();
        game.Restart();
        game.Host.Run(2.5);
        game.AssertNothingLeft();
        Assert.Equal("BuyButton", SceneObject.Find("SmartPointer")!.Node.Parent!.Object.Name);
        game.Host.Picture("story_smart_pointer");
    }

    [Theory]
    [InlineData("farewell", 7, 6, 6)]
    [InlineData("empty_list", 22, 26, 22)]
    public void The_last_words_wait_for_the_last_claim_and_who_quits_before_them_hears_them_once(string story, params int[] claimed)
    {
        using var game = new WholeGame(day: 25, tutorials: true);
        game.SkipTutorials();
        for (int slot = 0; slot < claimed.Length; slot++) game.Get<IStage>().stageSavedData.goalSequenceSavedData[slot]!.GoalIndex = claimed[slot];
        game.Restart();
        game.SkipTutorials();
        IGoal[] reached = [.. game.Get<IStage>().activeGoals.OfType<IGoal>().TakeLast(2)];
        Claim(reached[0]);
        Assert.Null(game.Sequence);
        Claim(reached[1]);
        Assert.Equal(story, game.Sequence);

        game.Restart();
        game.Host.Run(1);
        Assert.Equal(story, game.Sequence);
        game.Tap("NextFrame", "NextFrame");
        game.Restart();
        game.Host.Run(1);
        Assert.Null(game.Sequence);

        void Claim(IGoal goal)
        {
            foreach (IGoal one in reached) one.goalSequenceSavedData.SetProgression(one.targetProgression);
            game.Get<IStage>().ClaimGoal(goal);
            game.CloseDialogs();
            // As the dialogs do once the reward is taken.
            var claimed = game.Get<IActionManager>().GetEvent<GoalClaimedEvent>();
            claimed.stage = game.Get<IStage>();
            game.Get<IActionManager>().QueueEvent(claimed);
            game.Host.Run(1);
        }
    }

    [Fact]
    public void While_the_player_saves_up_for_help_no_hand_points_at_customers()
    {
        using var game = new WholeGame(tutorials: true);
        game.SkipTutorials();
        game.Give(Cash, 20);
        game.Stats.StageGenerators[0].Buy();
        game.CloseDialogs();
        game.Host.Run(2.5);
        Assert.True(game.Sees("SmartPointer"));
        game.Get<IStage>().stageSavedData.goalSequenceSavedData[0]!.GoalIndex = 3;
        game.Restart();
        game.SkipTutorials();
        game.Host.Run(2.5);
        Assert.False(game.Sees("SmartPointer"));

        game.Give(Cash, 1000);
        game.Stats.StageGenerators[0].Automate();
        game.Host.Run(2.5);
        Assert.True(game.Sees("SmartPointer"));
    }

    [Fact]
    public void The_hand_rests_while_the_next_shop_is_nearly_paid_and_when_all_goals_are_reached()
    {
        using var game = new WholeGame(day: 2, tutorials: true);
        game.SkipTutorials();
        IGenerator[] shops = [.. game.Stats.StageGenerators];
        game.Give(Cash, 1e9);
        shops[0].Buy();
        shops[0].Automate();
        game.CloseDialogs();
        Assert.True(HandAt(shops[1].costToBuy));
        Assert.False(HandAt(shops[1].costToBuy - 5 * game.Stats.CalculateEarningsPerSecond()));
        Assert.True(HandAt(shops[1].costToBuy - 40 * game.Stats.CalculateEarningsPerSecond()));

        game.Get<IStage>().stageSavedData.goalSequenceSavedData[0]!.GoalIndex = game.Get<IStage>().stageData.numberOfGoalsRequired - 1;
        Assert.False(HandAt(shops[1].costToBuy));

        bool HandAt(double coins)
        {
            game.Hold((Cash, coins));
            game.Host.Run(2.5);
            return game.Sees("SmartPointer");
        }
    }

    [Fact]
    public void The_hand_points_at_a_till_in_view_before_it_leads_to_another()
    {
        using var game = new WholeGame(day: 2, tutorials: true);
        game.SkipTutorials();
        game.Give(Cash, 1e50);
        foreach (IGenerator shop in game.Stats.StageGenerators) shop.Buy();
        game.CloseDialogs();
        game.Hold((Cash, 0));
        Assert.True(game.Host.RunUntil(() => game.Stats.StageGenerators.TrueForAll(shop => shop.CanCollect()), TimeSpan.FromMinutes(10)));
        game.Town().AnchorHandler!.GoToPosition(0);
        game.Host.Run(3);
        Assert.NotNull(SceneObject.Find("SmartPointer")!.GetInParents<GeneratorRow>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_follows_the_hand_opens_all_shops_of_the_second_day(bool max)
    {
        using var game = new WholeGame(day: 2, tutorials: true);
        GameTime.TargetFrameRate = 10;
        game.SkipTutorials();
        GameSettings.UpgradeMax = max;
        IGenerator[] shops = [.. game.Stats.StageGenerators];
        Assert.True(new Newcomer(game).PlayUntil(AllAreOpen, TimeSpan.FromHours(1)), string.Join(" ", shops.Select(shop => shop.generatorSavedData.generatorUnit)));

        bool AllAreOpen()
        {
            // The lessons lead away from the town.
            if (game.Tutorials.isPlaying) game.Tutorials.Skip();
            return shops.All(shop => shop.generatorSavedData.isPurchased);
        }
    }

    [Fact]
    public void The_town_holds_still_under_the_dimmer_for_hand_and_wheel()
    {
        using var game = new WholeGame(tutorials: true);
        game.Host.Run(1.5);
        game.Tap("NextFrame", "NextFrame");
        var town = SceneObject.FindAny<GeneratorRow>()!.GetInParents<ScrollView>()!;
        Vector2 lit = TapTarget.Find("BuyButton");
        float before = town.VerticalPosition;
        game.Host.Scroll(lit, 3);
        game.Host.Drag(lit, lit - new Vector2(0, 200));
        Assert.Equal(("open", before), (game.Frame, town.VerticalPosition));

        game.SkipTutorials();
        game.Host.Scroll(lit, 3);
        Assert.NotEqual(before, town.VerticalPosition);
    }

    [Fact]
    public void The_smart_pointer_runs_once_however_often_the_window_is_focused()
    {
        using var game = new WholeGame(tutorials: true);
        game.SkipTutorials();
        for (int i = 0; i < 3; i++)
        {
            game.Host.Focus(false);
            game.Host.Focus(true);
        }
        game.Host.Run(2.5);
        Assert.True(game.Sees("SmartPointer"));
        SceneObject.FindAny<SmartActionIndicator>()!.Enabled = false;
        game.Host.Run(2.5);
        Assert.False(game.Sees("SmartPointer"));
    }
}
