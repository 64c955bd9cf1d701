using Core;
using Services.AssetBundles;
using Tests.Server;
using UI;
using Veltrane;

namespace Tests.Ui.Main;

public class FirstDayTests
{
    private static EntityStats Town => PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>();

    [Fact]
    public void The_first_day_is_played_by_taps_alone_and_the_town_goes_on_while_the_player_sleeps()
    {
        using var phone = new Device();
        double coins, perSecond;
        using (GameHost host = phone.Start())
        {
            host.StartGame();
            host.Picture("first_day_begins");
            // Frames in which nobody looks are few.
            GameTime.TargetFrameRate = 10;
            var player = new Player(host);
            bool isDone = player.PlayUntil(() => SceneObject.FindAny<GoalDisplay>() is null && !player.Sees("ContinueButton"), TimeSpan.FromHours(1));
            host.Picture("first_day_done");
            Assert.True(isDone, "The first day can't be finished");
            Assert.True(player.Sees("GiverButton"));
            (coins, perSecond) = (Town.GameCurrencyAmount, Town.CalculateEarningsPerSecond());
            host.Quit();
        }
        phone.Clock.Advance(TimeSpan.FromHours(8));
        using (GameHost host = phone.Start())
        {
            host.StartGame();
            host.Picture("first_day_morning_after");
            Assert.Equal(coins + perSecond * 8 * 3600, Town.GameCurrencyAmount, perSecond * 10);
            host.Run(0.5);
            host.Tap("Continue");
            host.Run(0.5);

            // The day ends when the player says so.
            foreach (string button in (string[])["GiverButton", "ConfirmButton", "ButtonContinue"])
            {
                host.Tap(button);
                host.Run(0.5);
                host.Picture("first_day_ends_" + button);
            }
            Assert.True(host.RunUntil(() => SceneObject.FindAny<BossBattleController>() is null));
            host.Run(1);
            host.Picture("second_day");
            Assert.Equal(1, Town.CurrentStageIndex);
            Assert.True(new Player(host).Sees("BuyButton"));
        }
    }

    [Fact]
    public void A_next_day_that_does_not_come_is_told()
    {
        using var host = new GameHost();
        host.StartGame();
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        services.Resolve<ScreenManager>().ShowBossBattle();
        host.Run(0.5);
        services.UnBind<IAssetManager>();
        host.Expect("Exception loading next day");
        host.Expect("IAssetManager");
        host.Expect("IAssetManager");
        host.Tap("ButtonContinue");
        Assert.True(host.RunUntil(StaticErrorDisplay.Instance.IsDebugScreenShowing));
    }
}
