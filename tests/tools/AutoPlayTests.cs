/*
 * Tests the AutoPlay bot in three ways: by letting it play a whole new game, by creating its
 * template alone on an ordinary and on a test lab device, and by checking that the object names it
 * relies on exist in the templates. The last matters because a renamed object breaks no build, yet
 * leaves the bot without its button.
 */
using Tools;

namespace Tests.Tools;

public class AutoPlayTests
{
    [Fact]
    public void The_bot_plays_a_new_game_through_the_tutorials_into_the_second_day()
    {
        using var game = new WholeGame(tutorials: true);
        // The terms are forgotten and the bot is switched on within prepare, so that the restarted
        // game finds both settings.
        game.Restart(prepare: () =>
        {
            Preferences.Delete("AgreedTermsVersion");
            AutoPlay.RunningSetting = true;
        });
        // Reaching the second stage isn't enough: one of its shops must have something to collect.
        // With no current stage the pattern doesn't match, and the wait goes on.
        bool IsAtWorkOnDayTwo() => game.Stats.CurrentStage is { stageData.id: "mg01_season002" } day && day.generators.Any(shop => shop.CanCollect());

        Assert.True(game.Host.RunUntil(IsAtWorkOnDayTwo, TimeSpan.FromSeconds(1150)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_starts_by_itself_only_in_a_test_lab_and_quits_after_twenty_minutes(bool isTestLab)
    {
        using var host = new GameHost(GameHost.NewOptions() with { Device = new DeviceProfile { IsTestLab = isTestLab } });
        Lantern.Templates.Get("AutoPlay").Create();
        // At this scale 1.1 s of the host make 1100 s of the game, just short of the twenty
        // minutes (1200 s). The further 0.3 s below lead up to 1400 s, past that limit.
        GameTime.Scale = 1000;
        host.Run(1.1);
        Assert.Equal((isTestLab, isTestLab, false), (AutoPlay.RunningSetting, SceneObject.Find("Marker") is not null, host.HasQuit));
        // On an ordinary device the whole time must run out without the program quitting.
        Assert.Equal(isTestLab, host.RunUntil(() => host.HasQuit, TimeSpan.FromSeconds(0.3)));
    }

    [Fact]
    public void All_that_it_knows_by_name_has_that_name()
    {
        (string Template, string Paths)[] known =
        [
            ("GoalDisplay", "OpenGoalModalButton GoalCollectButton"), ("GoalInfoModal", "GoalInfoModal(Clone)/Content/Footer/Button"),
            ("GoalCompleteModal", "CoolerOpenButton"), ("CoolerModal", "ButtonComplete SkipButton Main_Coolers_HockeyStick"),
            ("StageProgressDisplay", "GiverButton"), ("AscensionConfirmModal", "ConfirmButton"), ("AutomateMissingItemsModal", "ActionButtonAutomate"),
            ("BossBattle", "BattleEndScreen/ButtonNext ButtonRewards BattleTip/Background/Button"), ("MainScreen", "ButtonUpArrow"),
            ("GeneratorRowLeft", "Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton UpgradeButton CollectButton"),
            ("Collector", "CollectButtonFull"), ("PlotPointController", "ContinueButton"), ("NewBusinessModal", "ContinueButton"),
            ("WelcomeBackModal", "ButtonContinue"), ("WelcomeBackBonusModal", "ButtonContinue/ButtonBG"),
            ("WelcomeBackPremiumBonusNotEnoughModal", "BaseButton"), ("TimeSkipCompleteModal", "ButtonCollect"), ("StoreScreen", "BaseButton"),
        ];
        using var game = new WholeGame();
        Assert.True(game.Sees("GeneratorPanel_mg01_generator01") && game.Sees("GeneratorPanel_mg01_generator02"));
        // Collects each missing name instead of stopping at the first, so a failure lists them
        // all. Paths that share a template are parted by spaces, so no path may contain one.
        Assert.Empty(from entry in known from path in entry.Paths.Split(' ') where !Has(entry.Template, path) select $"{entry.Template}: {path}");
        Assert.False(Has("PlotPointController", "SkipButton"), "The bot would skip every tutorial");
    }

    /// <summary>
    /// Builds the template inactive and searches its inactive parts as well, since many buttons
    /// start hidden. The slash before the path makes the match begin at a whole name:
    /// "ContinueButton" isn't found in an object called "BigContinueButton".
    /// </summary>
    private static bool Has(string template, string path) => Lantern.Templates.Get(template).Create(active: false)
        .GetAllInChildren<Component>(inactive: true).Exists(part => part.Object.Path.EndsWith("/" + path, StringComparison.Ordinal));
}
