using Core;
using Core.Utils;
using Tests.Server;
using UI;
using Veltrane;

namespace Tests.Ui.Main;

public class FirstDayTests
{
    private static EntityStats Town => PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>();

    private static ScreenManager Screens => PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();

    private static IEnumerable<IGenerator> Automated => Town.StageGenerators.Where(shop => shop.IsAutomated());

    [Fact]
    public void The_first_day_is_played_by_taps_alone_and_the_town_goes_on_while_the_player_sleeps()
    {
        using var phone = new Device();
        double earned, perSecond;
        DateTime evening;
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
            (earned, perSecond, evening) = (Earned(), Town.CalculateEarningsPerSecond(), Clock.UtcNow);
            host.Quit();
        }
        phone.Clock.Advance(TimeSpan.FromHours(8));
        using (GameHost host = phone.Start())
        {
            host.StartGame();
            host.Picture("first_day_morning_after");
            // The timers count in whole milliseconds, so each round can be short by up to one.
            double rounding = Automated.Sum(shop => shop.payoutCurrencyPerSecond * 0.001 * 8 * 3600 / shop.speed);
            Assert.Equal(earned + perSecond * (Clock.UtcNow - evening).TotalSeconds, Earned(), rounding);
        }
    }

    /// <summary>With the begun part of each round: shops pay whole rounds, so the purse alone lags by up to one of each.</summary>
    private static double Earned() => Town.GameCurrencyAmount + Automated.Sum(
        shop => shop.payoutCurrencyPerSecond * (Clock.UtcNow - TimeConverter.ToDateTime(shop.generatorSavedData.startProducingTime)).TotalSeconds);
}
