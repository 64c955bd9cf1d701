using System.Numerics;
using UI.Modals;
using Veltrane;

namespace Tests.Tutorials;

public class NeverTrappedTests
{
    private const string FailedCheck = "PlotPointActionException";

    [Theory]
    [InlineData(1, "shutters")]
    [InlineData(1, "open")]
    [InlineData(1, "confirm_dialog")]
    [InlineData(1, "collect_more")]
    [InlineData(1, "customers")]
    [InlineData(1, "goals")]
    [InlineData(1, "hire")]
    [InlineData(2, "shops_panel")]
    public void After_quitting_on_a_frame_the_story_starts_over_or_ends(int day, string frame)
    {
        using var game = new WholeGame(day, tutorials: true);
        GameTime.TargetFrameRate = 10;
        Assert.True(new Newcomer(game).PlayUntil(() => game.Frame == frame, TimeSpan.FromMinutes(10)));
        game.Restart();
        game.Host.Tolerate(FailedCheck);
        GameTime.TargetFrameRate = 10;
        Assert.True(new Newcomer(game).PlayUntil(() => game.Tutorials.plotPointsFinished, TimeSpan.FromMinutes(10)), $"Stuck on {game.Frame}");
        game.AssertNothingLeft();
    }

    [Theory]
    [InlineData("open")]
    [InlineData("confirm_dialog")]
    [InlineData("collect")]
    [InlineData("collect_more")]
    [InlineData("customers")]
    public void Who_quits_in_the_first_exercises_goes_on_with_them(string frame)
    {
        using var game = new WholeGame(tutorials: true);
        var newcomer = new Newcomer(game);
        Assert.True(newcomer.PlayUntil(() => game.Frame == frame, TimeSpan.FromMinutes(2)));
        game.Restart();
        game.Host.Run(1);
        Assert.Equal(frame == "confirm_dialog" ? "collect" : frame, game.Frame);
        game.Host.Picture("story_goes_on_" + frame);
        game.Restart(killed: true);
        game.Host.Run(1);
        Assert.Equal(game.Stats.StageGenerators[0].generatorSavedData.isPurchased, game.Frame is not "open");
    }

    [Fact]
    public void Who_did_the_first_exercises_in_an_older_version_is_not_asked_again()
    {
        using var game = new WholeGame(tutorials: true);
        game.SkipTutorials();
        game.Give("mg01_currency_game", 100);
        game.Stats.StageGenerators[0].Buy();
        game.Stats.StageGenerators[0].IncrementGeneratorUnit(1);
        var story = (PlotPointSequenceCollectionSavedData)game.Get<IStage>().stageSavedData.GetPlotPointSequenceSaveData("day1");
        story.Reset();
        foreach (string played in new[] { "welcome", "first_goal", "first_prize" }) story.AddCompletedSequence(played);
        game.Restart();
        game.Host.Run(1);
        game.AssertNothingLeft();
    }

    [Fact]
    public void Who_quits_with_the_first_prize_on_show_is_not_taught_about_goals_again()
    {
        using var game = new WholeGame(day: 1, tutorials: true);
        Assert.True(new Newcomer(game).PlayUntil(() => game.Sequence == "first_prize", TimeSpan.FromMinutes(5)));
        Assert.True(game.Host.RunUntil(() => game.IsPointing, TimeSpan.FromSeconds(3)));
        Assert.IsType<GoalCompleteModal>(game.Screens.ActiveModal);

        game.Restart();
        var newcomer = new Newcomer(game);
        Assert.True(newcomer.PlayUntil(() => game.Tutorials.plotPointsFinished, TimeSpan.FromMinutes(2)));
        Assert.DoesNotContain("goals", newcomer.Seen);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_tapped_there_is_a_way_out_and_nothing_stays_behind(int day)
    {
        using var game = new WholeGame(day, tutorials: true);
        game.Host.Tolerate(FailedCheck);
        GameTime.TargetFrameRate = 10;
        var random = new Random(day);
        for (int i = 0; i < 500; i++)
        {
            if (i % 50 == 49) game.Give("mg01_currency_game", Math.Pow(4, i / 50 + day * 3));
            // Settings lead out of the game, and who skips sees little.
            Vector2[] places = [.. SceneObject.FindAll<Button>()
                .Where(button => button.Object.Name != "Settings" && (button.Object.Name != "SkipStory" || i % 10 == 0))
                .Select(Finger.Reach).OfType<Vector2>()];
            if (places.Length > 0) game.Host.Tap(places[random.Next(places.Length)]);
            game.Host.Run(random.Next(6) * 0.1);
            game.Host.Step();
            Assert.Equal(game.Tutorials.isPlaying, game.Tutorials.Object.Active);
            if (game.Tutorials.isPlaying && game.Sheet is null && !game.Screens.InBossBattle)
                Assert.True(game.Host.RunUntil(CanGetOn, TimeSpan.FromSeconds(7)), $"No way out of {game.Frame}");
        }
        game.SkipTutorials();
        game.CloseDialogs();
        game.AssertNothingLeft();
    }

    [Fact]
    public void What_has_to_be_done_may_be_done_before_and_passed_when_it_cannot_be_done()
    {
        using var game = new WholeGame(tutorials: true);
        game.Host.Run(1.5);
        game.Stats.StageGenerators[0].Buy();
        game.Host.Run(0.5);
        game.CloseDialogs();
        game.Tap("NextFrame", "NextFrame");
        Assert.Equal(("collect", false, false), (game.Frame, game.Sees("NextFrame"), game.Sees("SkipStory")));

        Assert.True(new Newcomer(game).PlayUntil(() => game.Frame == "customers", TimeSpan.FromMinutes(1)));
        game.Get<ICurrencyManager>().SetCurrencyAmount("mg01_currency_game", 0, "test");
        game.Host.Run(5);
        Assert.False(game.Sees("NextFrame") || game.IsPointing);
        game.Host.Run(2);
        game.Tap("NextFrame");
        Assert.Equal("first_goal", game.Sequence);
    }

    [Fact]
    public void The_report_of_the_time_away_comes_although_a_story_plays()
    {
        using var game = new WholeGame(day: 2, tutorials: true);
        game.AutomateFirstShop();
        game.Restart(away: TimeSpan.FromHours(2));
        Assert.Equal("good_morning", game.Sequence);
        game.SkipTutorials();
        game.Host.Run(1);
        game.Dialog<WelcomeBackModal>();

        game.CloseDialogs();
        Assert.True(game.Tutorials.canPlay, "The report holds back all later stories");
        game.Restart(away: TimeSpan.FromHours(2));
        game.Host.Run(1);
        game.Dialog<WelcomeBackModal>();
    }

    [Fact]
    public void No_report_of_nothing_breaks_into_play_after_the_first_lessons()
    {
        using var game = new WholeGame(tutorials: true);
        var newcomer = new Newcomer(game);
        Assert.True(newcomer.PlayUntil(() => game.Frame == "customers", TimeSpan.FromMinutes(2)));
        game.Restart(away: TimeSpan.FromHours(10));
        Assert.True(newcomer.PlayUntil(() => game.Sequence == "first_prize", TimeSpan.FromMinutes(5)));
        game.SkipTutorials();
        game.CloseDialogs();
        game.Host.Run(2);
        Assert.False(game.Screens.ActiveModal is WelcomeBackModal);
    }

    /// <summary>Whether the player can leave the story, do what it asks for, or play on under it.</summary>
    private static bool CanGetOn() =>
        SceneObject.Find("Tutorials/ContinueButton") is not { } cover || !cover.Get<Picture>()!.TakesTaps
        || SceneObject.Find("SkipStory")?.Get<Button>() is { } skip && Finger.Reach(skip) is not null
        || SceneObject.FindAll<PlotPointHighlightLayerResolver>().Exists(lit => lit.GetInChildren<Button>() is { } button && Finger.Reach(button) is not null);
}
