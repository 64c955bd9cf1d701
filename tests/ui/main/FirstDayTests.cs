using Core;
using Tests.Server;
using UI;

namespace Tests.Ui.Main;

public class FirstDayTests
{
    private static EntityStats Town => PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>();

    private static ScreenManager Screens => PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();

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
            bool isDone = player.PlayUntil(() => SceneObject.FindAny<GoalDisplay>() is null && Screens.IsClearMainScreen(), TimeSpan.FromHours(1));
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
        }
    }
}
