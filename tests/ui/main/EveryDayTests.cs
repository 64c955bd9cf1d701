/*
 * Plays whole games on later days and checks what a player finds there: the painted town, the
 * hives and the farewell of the last day. Each test starts its own WholeGame at a given day, moves
 * it on by gifts, taps and simulated time, and disposes it at the end. The painted town and the
 * farewell need a running economy, so both go through OpenEveryShop, which works on the shops
 * directly instead of tapping them.
 */
using Tests.Tutorials;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Main;

public class EveryDayTests
{
    private const int LastDay = 25;

    /// <summary>The days that bring another view of the town.</summary>
    [Theory]
    [InlineData(8, "rain")]
    [InlineData(9, "summer")]
    [InlineData(13, "dusk")]
    [InlineData(14, "fog")]
    [InlineData(15, "autumn")]
    [InlineData(17, "storm")]
    [InlineData(18, "harvest")]
    [InlineData(20, "winter")]
    [InlineData(21, "frost")]
    [InlineData(23, "blossom")]
    [InlineData(LastDay, "festival")]
    public void The_town_is_painted_in_the_season_of_its_day(int day, string season)
    {
        using var game = new WholeGame(day);
        OpenEveryShop(game);

        MainScreen town = SceneObject.FindAny<MainScreen>()!;
        Assert.Contains(town.Map.GetAllInChildren<Picture>(), picture => picture.Sprite?.Name == $"quay_{season}");
        // Height 0 is the lower end of the scroll view and 1 the upper, so two pictures show the
        // town from bottom to top. The short run comes before the picture so that it shows the
        // scrolled view.
        foreach ((string part, float height) in new[] { ("quay", 0f), ("top", 1f) })
        {
            town.GetInChildren<ScrollView>()!.NormalizedPosition = new(0.5f, height);
            game.Host.Run(0.3);
            game.Host.Picture($"day{day}_{part}");
        }
    }

    [Fact]
    public void The_hives_begin_to_hum_with_their_first_jar_and_give_lanterns()
    {
        using var game = new WholeGame(11);
        game.Give("mg01_currency_honey_jars", 1);
        game.Host.Run(2);
        game.CloseDialogs();
        // The hour away is what fills the hives, so it has to come after the first jar has set
        // them to work.
        game.Away(TimeSpan.FromHours(1));
        game.CloseDialogs();
        SceneObject.FindAny<MainScreen>()!.GetInChildren<ScrollView>()!.NormalizedPosition = new(0.5f, 1);
        game.Host.Run(1);
        game.Host.Picture("hives");

        game.Tap("Working/CollectButtonFull");

        // This compares the whole amount and not a gain, so lanterns from any other source on this
        // day would break it.
        Assert.Equal(120, game.Amount("mg01_currency_soft"));
    }

    [Fact]
    public void The_last_day_ends_in_a_farewell_has_no_evening_and_stays_open_for_business()
    {
        using var game = new WholeGame(LastDay, tutorials: true);
        game.SkipTutorials();
        IStage day = game.Stats.CurrentStage!;
        // All that the farewell waits for is every shop by itself. What lies behind is for those who stay.
        (int lastSlot, int last) = day.stageData.FindGoal("mg01_season025_10_by_themselves");
        // The number of goals already claimed in each of the three slots. Together they are one
        // short of what the day requires, so the goal at index last in slot 1 is the only one
        // still needed.
        int[] claimed = [5, last, 6];
        Assert.Equal((1, day.stageData.numberOfGoalsRequired - 1), (lastSlot, claimed.Sum()));
        // The progress is written into the save, and the restart below makes the game start from
        // it.
        foreach ((int slot, int goals) in claimed.Index()) day.stageSavedData.goalSequenceSavedData[slot]!.GoalIndex = goals;
        game.Restart();
        OpenEveryShop(game);
        game.SkipTutorials();
        Assert.True(new Player(game.Host).PlayUntil(() => game.Sequence == "farewell", TimeSpan.FromMinutes(1)));
        game.SkipTutorials();
        // The season pass introduces itself as soon as nothing is in the way.
        game.Host.Run(2);
        game.CloseDialogs();

        Assert.False(game.Sees("GiverButton"));
        game.Tap("Last/Soon");
        game.Look(game.Dialog<ComingSoonModal>(), "last_day");
        game.Tap("Ok");

        double coins = game.Amount("mg01_currency_game");
        game.Restart(away: TimeSpan.FromHours(1));
        Assert.True(game.Amount("mg01_currency_game") > coins);
    }

    private static void OpenEveryShop(WholeGame game)
    {
        foreach (IGenerator shop in game.Stats.StageGenerators)
        {
            // Automation asks for keepers of a certain level. Their levels are set in the save, so
            // no cards have to be given.
            foreach (UpgradeableCurrencyRequirement keeper in shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements)
                PlayerSaveState.Instance.CurrentSave.UpgradeableCurrencyLookup[keeper.upgradeableCurrencyId].upgradeLevel = keeper.upgradeableCurrencyLevel;
            // Paid shop by shop just before buying, with twice the need: costs of 10 and 40 bring
            // 100.
            game.Give("mg01_currency_game", 2 * (shop.costToBuy + shop.costToAutomate));
            shop.Buy();
            shop.Automate();
        }
        game.Host.Run(1);
        game.CloseDialogs();
    }
}
