/*
 * Checks the report a returning player gets: when it appears, what it says was earned, and how a
 * film, a ticket or pearls multiply it. The earnings themselves are paid on return, and the report
 * only offers a bonus on top: doubling adds the reported amount once, tripling adds it twice.
 * Absences accumulate in a report until it is answered, and an unanswered one survives a restart.
 * Most tests spend one Night away, for which tripling costs 56 pearls, and the balances set in
 * them are chosen around that price.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public class WelcomeBackTests
{
    private static readonly TimeSpan Night = TimeSpan.FromHours(8);

    /// <summary>
    /// The time is written with its two largest units at most: 1759 minutes are 1 day, 5 hours and
    /// 19 minutes, and the minutes are dropped. Units that are zero are left out, as in "8H". The
    /// price grows more slowly than the time.
    /// </summary>
    [Theory]
    [InlineData(5, "5M", 4)]
    [InlineData(60, "1H", 19)]
    [InlineData(200, "3H:20M", 36)]
    [InlineData(480, "8H", 56)]
    [InlineData(1440, "1D", 99)]
    [InlineData(1759, "1D:5H", 110)]
    public void The_time_away_is_written_and_priced(int minutes, string text, int pearls)
    {
        var away = TimeSpan.FromMinutes(minutes);
        Assert.Equal((text, pearls), (WelcomeBackModal.FormatTime(away, ":"), WelcomeBackModal.CalculatePremiumCost(away)));
    }

    [Fact]
    public void A_report_comes_after_a_minute_and_not_for_changing_windows()
    {
        using var game = new WholeGame();
        // Losing focus while the clock and the frames go on is no absence, so these 70 seconds
        // bring no report, although they are longer than a minute.
        game.Host.Focus(false);
        game.Host.Run(70);
        game.Host.Focus(true);
        game.Away(TimeSpan.FromSeconds(58));
        Assert.Null(game.Screens.ActiveModal);

        game.Away(TimeSpan.FromSeconds(60));
        game.Look(game.Dialog<WelcomeBackModal>(), "welcome_back_nothing");
        // Nothing was earned in this new game, so there is nothing to multiply and neither button
        // is shown.
        Assert.False(game.Sees("Double") || game.Sees("Triple"));
        game.Tap("ButtonContinue");
        // An answered report is used up, so asking for it again directly must bring nothing.
        WelcomeBack.Instance!.CheckWelcomeBackModal(null);
        Assert.Null(game.Screens.ActiveModal);
    }

    /// <param name="moment">The hook of the frame in which it fell asleep; between two frames without one.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("fixed")]
    [InlineData("late")]
    public void A_night_in_which_the_machine_slept_is_reported_too(string? moment)
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Host.Run(5);
        // The clock jumps without a pause or a loss of focus, so the game has to notice the
        // absence from the jump itself.
        if (moment is null) game.Host.Clock.Advance(Night);
        else FallAsleep(game, moment);
        game.Host.Run(1);
        Assert.Contains(game.Dialog<WelcomeBackModal>().GetAllInChildren<Label>(), label => label.Text == "8 hours");
    }

    [Fact]
    public void The_report_tells_exactly_what_was_paid_and_a_film_doubles_it_once()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        double before = game.Stats.GameCurrencyAmount;
        // Pause, clock and Resume are called one by one here, so that the subscription below is in
        // place before the offline progress is paid.
        game.Host.Pause();
        game.Host.Clock.Advance(Night);
        double paid = 0;
        // The sum is taken at the moment of payment. Measured later, it would include what the
        // shop earns in the frames that follow.
        game.Get<IActionManager>().SubscribeOnce<OfflineProgressEventAfter>(_ => paid = game.Stats.GameCurrencyAmount - before);
        game.Host.Resume();
        game.Host.Run(1.2);
        var report = game.Dialog<WelcomeBackModal>();
        // The tolerance covers only the rounding of doubles. The later comparisons allow a
        // thousandth, because a second night is not exactly equal to the first.
        Assert.Equal(paid, report.BonusAmount, paid * 1e-12);
        Assert.Equal("8 hours", game.Text("Away/Time"));
        game.Look(report, "welcome_back");

        // A second night while the report is open must enlarge that same report and not queue
        // another.
        game.Away(Night);
        Assert.Same(report, game.Screens.ActiveModal);
        Assert.Equal(2 * paid, report.BonusAmount, paid * 1e-3);

        List<double> bonus = game.Gains("welcomeBackBonus");
        game.WatchFilm();
        game.Look(game.Dialog<WelcomeBackBonusModal>(), "welcome_back_bonus");
        game.Tap("ButtonBG");
        Assert.Equal([report.BonusAmount], bonus);
        Assert.Null(game.Screens.ActiveModal);

        // What was told of is nothing to double again.
        game.Away(Night);
        // One night's worth and not three: the two nights before were settled by the film.
        Assert.Equal(paid, game.Dialog<WelcomeBackModal>().BonusAmount, paid * 1e-3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_event_that_has_begun_is_told_of_when_the_report_has_paid(bool isClosed)
    {
        // The game starts seven hours before the event, so the night of eight hours ends one hour
        // into it.
        using var game = new WholeGame(day: 6, at: Festivities.Regatta.AddHours(-7));
        game.AutomateFirstShop();
        game.CloseDialogs();
        game.Stats.HardCurrency!.Set(60, "test");
        // One that was open when the player left waits behind the report.
        game.Screens.ShowModal<PromoIntroModal>(forceToTopOfQueue: false);
        // A restart drops the waiting dialog, whereas an absence keeps it. That is why it is
        // closed further down in one case only.
        if (isClosed) game.Restart(Night);
        else game.Away(Night);
        game.Host.Run(1);
        List<double> bonus = game.Gains("3x_welcome");
        double earned = game.Dialog<WelcomeBackModal>().BonusAmount;

        game.Tap("Triple");
        game.Dialog<WelcomeBackPremiumBonusConfirmModal>();
        game.Tap("Yes");
        game.Host.Run(1);
        game.Dialog<WelcomeBackBonusModal>();
        game.Tap("ButtonBG");
        game.Host.Run(0.5);

        // The night itself was paid on return, so tripling adds two more shares. It costs 56 of
        // the 60 pearls and leaves 4.
        Assert.Equal([2 * earned], bonus);
        Assert.Equal(4, game.Stats.HardCurrencyAmount);
        // The order is the point here: report, bonus, the dialog that was waiting, and only then
        // the news of the event.
        if (!isClosed) game.Dialog<PromoIntroModal>().Close();
        game.Host.Run(0.5);
        game.Look(game.Dialog<EventPopUpModal>(), "event_praised");
    }

    /// <summary>Whoever comes back for a moment only, or to a dialog that lets no report through, is told of everything later.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Absences_add_up_until_they_are_told_of(bool isWeatherOpen, bool inEvent)
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        if (inEvent)
        {
            game.EnterEvent();
            // The event has its own currency, so its first shop has to be paid for from a sum
            // earned there.
            game.Earn(1e26);
        }
        game.AutomateFirstShop();
        game.Host.Run(1);
        if (isWeatherOpen) game.Tap("Weather");
        double before = game.Stats.GameCurrencyAmount;
        // The absences add up to 8 hours and 120 seconds, which gives the "8 hours 2 minutes"
        // below. The 50 seconds count as well, though they are too short for a report of their
        // own.
        game.Away(Night);
        game.Away(TimeSpan.FromSeconds(50));
        game.Away(TimeSpan.FromSeconds(70));
        // While the weather dialog is open no report gets through; closing it releases the one
        // that has built up.
        if (isWeatherOpen) game.Dialog<MultiplierModal>().Close();
        game.Host.Run(0.5);

        var report = game.Dialog<WelcomeBackModal>();
        Assert.Equal("8 hours 2 minutes", game.Text("Away/Time"));
        Assert.EndsWith(">56", game.Text("Triple/Cost"));
        // The thousandth allows for coins earned in the short time played between the absences.
        Assert.Equal(game.Stats.GameCurrencyAmount - before, report.BonusAmount, report.BonusAmount * 1e-3);
        Assert.True(game.Sees("Double"));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_bonus_is_kept_when_the_program_ends_with_its_dialog_open(int times)
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Stats.HardCurrency!.Set(60, "test");
        game.Restart(Night);
        double earned = game.Dialog<WelcomeBackModal>().BonusAmount;
        if (times == 2) game.WatchFilm();
        else game.Tap("Triple", "Yes");
        game.Dialog<WelcomeBackBonusModal>();

        // The bonus dialog is still open here, so the bonus and the spent pearls must have been
        // saved before it was answered.
        game.Restart();
        Assert.Null(game.Screens.ActiveModal);
        // The coins held before the night are negligible beside it, so the balance divided by the
        // night's earnings gives 2 or 3. The hundredth covers them and the time played since.
        Assert.Equal(times, game.Stats.GameCurrencyAmount / earned, 0.01);
        Assert.Equal(times == 2 ? 60 : 4, game.Stats.HardCurrencyAmount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_report_that_the_program_ended_with_comes_again_until_it_is_answered(bool killed)
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Restart(Night);
        double earned = game.Dialog<WelcomeBackModal>().BonusAmount;
        // These 40 seconds and the 20 after them are about 0.2 per cent of the night, well within
        // the one per cent allowed below, and too little to alter "8 hours".
        game.Host.Run(40);
        game.Restart(TimeSpan.FromSeconds(20), killed);
        Assert.Equal(earned, game.Dialog<WelcomeBackModal>().BonusAmount, earned * 0.01);
        Assert.Equal("8 hours", game.Text("Away/Time"));

        List<double> bonus = game.Gains("welcomeBackBonus");
        game.WatchFilm();
        game.Tap("ButtonBG");
        Assert.Equal(earned, Assert.Single(bonus), earned * 0.01);
        // Once the film has answered the report, another short restart must not bring it back.
        game.Restart(TimeSpan.FromSeconds(20));
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void Too_few_pearls_leave_the_report_as_it_was_and_a_ticket_still_doubles()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        // One pearl fewer than the price of 56.
        game.Stats.HardCurrency!.Set(55, "test");
        game.Give(game.Stats.AdTicketCurrencyId!, 1);
        game.Screens.ShowModal<PromoIntroModal>(forceToTopOfQueue: false);
        game.Away(Night);
        game.Tap("Triple");
        game.Look(game.Dialog<WelcomeBackPremiumBonusConfirmModal>(), "welcome_back_confirm");
        game.Tap("Yes");
        game.Look(game.Dialog<WelcomeBackPremiumBonusNotEnoughModal>(), "welcome_back_too_few");
        game.Tap("BaseButton");
        // The report has to be on top again, ahead of the dialog that was queued behind it.
        var report = game.Dialog<WelcomeBackModal>();
        game.Look(report, "welcome_back_ticket");

        List<double> bonus = game.Gains("welcomeBackBonus");
        game.Tap("Tickets");
        Assert.Equal([report.BonusAmount], bonus);
        // The failed attempt took no pearls, and the ticket was spent in place of a film.
        Assert.Equal((55, 0), (game.Stats.HardCurrencyAmount, game.Stats.AdTicketsCurrencyAmount));
    }

    [Fact]
    public void A_further_absence_changes_nothing_in_what_the_question_of_tripling_has_asked()
    {
        using var game = new WholeGame(day: 3);
        game.AutomateFirstShop();
        game.Stats.HardCurrency!.Set(100, "test");
        game.Away(Night);
        var report = game.Dialog<WelcomeBackModal>();
        double earned = report.BonusAmount;
        game.Tap("Triple");
        game.Away(Night);
        // The report below the question has grown to nearly two nights, while the question keeps
        // the sum and the price it was opened with.
        Assert.True(report.BonusAmount > 1.9 * earned);

        List<double> bonus = game.Gains("3x_welcome");
        game.Tap("Yes");
        game.Tap("ButtonBG");
        Assert.Equal([2 * earned], bonus);
        // The price is that of one night: 100 - 56 = 44 pearls remain.
        Assert.Equal(100 - WelcomeBackModal.CalculatePremiumCost(Night), game.Stats.HardCurrencyAmount);
    }

    /// <summary>
    /// The warning needs finished goals, as the two rows for day 3 show. They are not enough by
    /// themselves: on day 25 it stays away although they are done.
    /// </summary>
    [Theory]
    [InlineData(3, false, false)]
    [InlineData(3, true, true)]
    [InlineData(25, true, false)]
    public void Before_pearls_or_a_nap_are_spent_at_the_end_of_a_day_the_player_hears_that_coins_do_not_keep(int day, bool goalsDone, bool isTold)
    {
        using var game = new WholeGame(day: day);
        game.AutomateFirstShop();
        if (goalsDone) game.FinishGoals();
        game.Away(Night);
        game.Tap("Triple");
        game.Look(game.Dialog<WelcomeBackPremiumBonusConfirmModal>(), $"welcome_back_confirm_{day}_{goalsDone}");
        Assert.Equal(isTold, game.Sees("Content/Evening"));

        game.CloseDialogs();
        // The third item is the 24-hour nap. With none held, picking it opens the dialog for
        // buying; once one is given below, the same item opens the dialog for using it.
        Component goodNight = game.OpenMarket().GetTimeSkipStoreItem(2);
        game.Pick(goodNight);
        game.Look(game.Dialog<BuyTimeSkipModal>(), $"nap_confirm_{day}_{goalsDone}");
        Assert.Equal(isTold, game.Sees("Content/Evening"));

        game.CloseDialogs();
        game.Give("shrd_currency_timeskip_24_hour", 1);
        game.Pick(goodNight);
        game.Look(game.Dialog<UseTimeSkipModal>(), $"nap_use_{day}_{goalsDone}");
        Assert.Equal(isTold, game.Sees("Content/Evening"));
    }

    /// <summary>
    /// Makes the clock jump inside a frame, in the named hook of a probe, and runs that frame.
    /// </summary>
    private static void FallAsleep(WholeGame game, string moment)
    {
        Dictionary<string, Action> hooks = new SceneObject("sleeper").Add<Engine.Probe>().Do;
        hooks[moment] = () =>
        {
            // The hook removes itself first; otherwise each later frame would add another night.
            hooks.Clear();
            game.Host.Clock.Advance(Night);
        };
        game.Host.Step();
    }
}
