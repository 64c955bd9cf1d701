using UI.Modals;

namespace Tests.Ui.Main;

/// <summary>Of the dialogs that pay for a film or a ticket, one is in view and others may wait behind it.</summary>
public class FilmOfferTests
{
    [Theory]
    [InlineData("film")]
    [InlineData("ticket")]
    public void Only_the_dialog_in_view_is_paid(string means)
    {
        using var game = new WholeGame(day: 6);
        game.CloseDialogs();
        List<double> paid = game.Gains(game.Stats.TappableRewardedVideoPlacementId);
        if (means == "ticket") game.Give(game.Stats.AdTicketCurrencyId!, 2);
        // The first closes when it has paid, which brings up the second while the news of the film is still going round.
        foreach (int amount in (int[])[100, 200])
            game.Screens.ShowModal<TappableCashRewardModal>(forceToTopOfQueue: false)!.Show(game.Stats.GameCurrency!, amount, multiplier: 2);
        game.Screens.ShowModal<MultiplierModal>(forceToTopOfQueue: false);
        game.Host.Run(1.1);

        Use();
        Assert.Equal([100], paid);
        Use();
        Assert.Equal([100, 200], paid);
        Assert.Equal(0, game.Stats.VideoMultiplierTimedBoost!.TimeRemaining);

        void Use()
        {
            if (means == "film") game.WatchFilm();
            else game.Tap("Tickets");
        }
    }

    [Fact]
    public void The_screen_stays_on_after_a_film()
    {
        using var game = new WholeGame(day: 6);
        Assert.True(App.KeepsScreenOn);
        game.CloseDialogs();
        game.Tap("Weather");
        game.WatchFilm();
        Assert.True(App.KeepsScreenOn);
    }

    [Fact]
    public void A_message_that_covers_the_dialog_during_its_film_takes_nothing_away()
    {
        using var game = new WholeGame(day: 6);
        game.CloseDialogs();
        game.Tap("Weather");
        game.StartFilm();
        game.Screens.ShowModal<ComingSoonModal>(forceToTopOfQueue: true);
        Assert.True(game.Host.RunUntil(() => game.Sheet is null));
        Assert.True(game.Stats.VideoMultiplierTimedBoost!.TimeRemaining > 0);
    }
}
