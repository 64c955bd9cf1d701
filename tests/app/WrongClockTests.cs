/*
 * Moves the clock of a simulated game forwards and back and checks that waits, earnings and offers
 * neither stall nor pay out too much. Most tests bring the game to a state on a clock that is
 * ahead, call Set to turn it back in one of the SetBack situations, and then measure what a short
 * run brings. BeginAllWaits and AssertNothingWaitsForLong belong together: the first starts the
 * timers before the change, the second checks their remaining times after it. Earnings are
 * compared as seconds of the current rate, with some slack for the seconds the helpers themselves
 * let pass.
 */
using Services.StoreService;
using Tests.Features.SeasonPass;
using Veltrane;
using static Tests.Shopping;

namespace Tests.Shell;

/// <summary>A device's clock can be wrong for a while. Once it is right again the town goes on, and is paid for no time twice.</summary>
public class WrongClockTests
{
    private static readonly TimeSpan Year = TimeSpan.FromDays(365), Session = TimeSpan.FromMinutes(90);

    public enum SetBack { DuringPlay, WhileMinimised, WhileClosed }

    [Theory]
    [InlineData(SetBack.DuringPlay)]
    [InlineData(SetBack.WhileMinimised)]
    [InlineData(SetBack.WhileClosed)]
    public void What_began_a_year_ahead_goes_on_when_the_clock_is_set_back(SetBack when)
    {
        using var game = new WholeGame(day: 8);
        game.AutomateFirstShop();
        game.Give("mg01_currency_buckets", 1);
        game.Away(Year);
        game.CloseDialogs();
        // The waits have to begin while the clock is a year ahead, so that their start times lie
        // in the future once it is set back.
        BeginAllWaits(game);
        game.Host.Run(5);
        double cash = game.Stats.GameCurrencyAmount;

        Set(game, when, -Year);

        game.CloseDialogs();
        AssertNothingWaitsForLong(game);
        game.Host.Run(60);
        double perSecond = game.Stats.CalculateEarningsPerSecond();
        // About 60 seconds were played since the clock was set back, so 55 to 80 seconds' worth is
        // accepted. Income that stood still would fall below this, and pay for a year far above
        // it.
        Assert.InRange(game.Stats.GameCurrencyAmount - cash, 55 * perSecond, 80 * perSecond);
    }

    [Fact]
    public void What_an_earlier_version_left_in_the_future_begins_now()
    {
        using var game = new WholeGame(day: 8);
        IGenerator shop = game.AutomateFirstShop();
        BaseSaveData save = PlayerSaveState.Instance.CurrentSave;
        // The saved times differ in unit: production and trade count in seconds here, the rewards
        // in milliseconds.
        shop.generatorSavedData.startProducingTime += Year.TotalSeconds;
        save.TradeSaveData.tradeActiveTime = TimerUtil.ToTimestamp(Clock.UtcNow + Year);
        foreach (TimedRewardSavedData reward in save.TimedRewardLookup.Values) reward.startTimestampMs = TimerUtil.ToTimestampMs(Clock.UtcNow + Year);

        game.Restart();

        double cash = game.Stats.GameCurrencyAmount;
        game.Host.Run(30);
        Assert.True(game.Stats.GameCurrencyAmount > cash);
        Assert.True(PlayerSaveState.Instance.CurrentSave.TradeSaveData.RemainingTime() <= 0);
        Assert.All(Rewards(game), reward => Assert.InRange(reward.TimeRemaining, 0, reward.timedRewardData.durationInSeconds));
    }

    [Fact]
    public void A_device_that_begins_at_the_same_date_each_time_earns_each_time()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        DateTimeOffset start = game.Host.Clock.GetUtcNow();
        List<double> earned = [];
        for (int time = 0; time < 3; time++)
        {
            double before = game.Stats.GameCurrencyAmount;
            game.Away(Session);
            earned.Add(game.Stats.GameCurrencyAmount - before);
            // The clock returns to the same start, so each of the three rounds covers the same 90
            // minutes by date. The sums must still agree with the first to within one percent.
            game.Restart(prepare: () => game.Host.Clock.SetUtcNow(start));
        }
        Assert.All(earned, sum => Assert.InRange(sum / earned[0], 0.99, 1.01));
    }

    [Fact]
    public void A_clock_that_is_behind_at_the_start_and_set_right_by_the_network_brings_only_the_true_absence()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Host.Run(1);
        double before = game.Stats.GameCurrencyAmount;
        // The true absence is 90 minutes, but the game starts on a clock that is a year behind.
        // The jump forward comes only after five seconds of play.
        game.Restart(Session, prepare: () => game.Host.Clock.SetUtcNow(game.Host.Clock.GetUtcNow() - Year));
        game.Host.Run(5);
        game.Host.Clock.SetUtcNow(game.Host.Clock.GetUtcNow() + Year);
        game.Host.Run(1);
        // Dividing by the rate turns money into seconds. The session is 5400 seconds, so 5395 to
        // 5420 are accepted, which leaves room for the six seconds played.
        Assert.InRange((game.Stats.GameCurrencyAmount - before) / game.Stats.CalculateEarningsPerSecond(), Session.TotalSeconds - 5, Session.TotalSeconds + 20);
    }

    [Theory]
    [InlineData(SetBack.DuringPlay)]
    [InlineData(SetBack.WhileClosed)]
    public void A_season_pass_that_was_begun_some_days_ahead_has_tasks_for_today(SetBack when)
    {
        using var play = new PassPlay(at: PassPlay.Monday.AddDays(5));
        Set(play.Game, when, -TimeSpan.FromDays(5));
        play.Host.Run(1);
        string today = play.Offered("Daily01")!.TaskId;
        // Tasks must also go on changing by the corrected date: one day later the same slot has to
        // hold another task.
        play.Wait(TimeSpan.FromDays(1));
        Assert.NotEqual(today, play.Offered("Daily01")!.TaskId);
    }

    [Theory]
    [InlineData(SetBack.DuringPlay)]
    [InlineData(SetBack.WhileClosed)]
    public void A_present_that_ran_out_a_day_ahead_waits_for_the_rest_of_its_time(SetBack when)
    {
        using var game = new WholeGame(day: 5, offers: true, prepare: KnowAllPromotions);
        string id = game.Trigger("sweet").Data.id;
        game.Host.Run(1);
        float left = Present().SecondsRemaining;
        game.Wait(TimeSpan.FromDays(1));
        Assert.True(Present().Save.expired);

        Set(game, when, -TimeSpan.FromDays(1));
        // Having expired a day ahead must not stick: the remaining time is back to what it was
        // before, less at most a minute.
        Assert.InRange(Present().SecondsRemaining, left - 60, left);

        game.Wait(TimeSpan.FromSeconds(left + 1));
        game.Host.Run(1);
        Assert.False(Present().Available);

        // Fetched anew on each call, because the WhileClosed case restarts the game between two
        // calls.
        Promotion Present() => game.Get<PromotionsManager>().Promotions[id];
    }

    /// <summary>
    /// Shifts the clock by the given span in the chosen situation, then runs half a second so that
    /// the game can react before the caller measures.
    /// </summary>
    private static void Set(WholeGame game, SetBack when, TimeSpan by)
    {
        switch (when)
        {
            case SetBack.DuringPlay:
                Set();
                break;
            case SetBack.WhileMinimised:
                game.Host.Pause();
                game.Host.Run(1);
                // The change falls between Pause and Resume, so the game meets the new time on its
                // return.
                Set();
                game.Host.Resume();
                break;
            default:
                game.Restart(prepare: Set);
                break;
        }
        game.Host.Run(0.5);

        void Set() => game.Host.Clock.SetUtcNow(game.Host.Clock.GetUtcNow() + by);
    }

    private static void BeginAllWaits(WholeGame game)
    {
        foreach (ITimedReward reward in Rewards(game)) reward.Claim();
        // Without a collector the loop below and the later Assert.All would pass without having
        // tested anything.
        Assert.NotEmpty(Collectors(game));
        foreach (ICollectorEntity collector in Collectors(game)) collector.Collect(1);
        game.Get<TradeService>().RejectCurrentTrade();
        game.Stats.VideoMultiplierTimedBoost!.IncrementDuration();
    }

    private static void AssertNothingWaitsForLong(WholeGame game)
    {
        // The lower bound of 1 shows that the wait is still running, the upper one that it lasts
        // no longer than a wait begun just now.
        Assert.All(Rewards(game), reward => Assert.InRange(reward.TimeRemaining, 1, reward.timedRewardData.durationInSeconds));
        Assert.All(Collectors(game), collector => Assert.InRange(collector.generatorState!.progress, 0, 1));
        Assert.All(game.Stats.CurrentStage!.timedCurrencySets, shelf => Assert.InRange(shelf.TimeRemaining, 1, 4 * 3600));
        Assert.InRange(PlayerSaveState.Instance.CurrentSave.TradeSaveData.RemainingTime(), 1, 900);
        // The boost was begun a few seconds of play earlier, so slightly less than 3600 seconds
        // should be left.
        Assert.InRange(game.Stats.VideoMultiplierTimedBoost!.TimeRemaining, 3500, 3600);
    }

    private static ITimedReward[] Rewards(WholeGame game) =>
        [.. PlayerSaveState.Instance.CurrentSave.TimedRewardLookup.Keys.Select(id => game.Get<ITimedRewardsManager>().GetTimedReward(id)!)];

    private static ICollectorEntity[] Collectors(WholeGame game) => [.. game.Get<ICollectorManager>().GetCollectors().Where(collector => collector.IsBought())];
}
