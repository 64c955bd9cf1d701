/*
 * Checks the balloon that offers pearls for a watched film: when it stays, when it leaves and
 * returns, and that it pays once. Both tests start from WithOffer, which returns a game with the
 * offer dialog already open, and the caller disposes of that game.
 */
using UI;
using UI.Modals;

namespace Tests.Ui.Main;

public class DroneTests
{
    [Fact]
    public void The_balloon_stays_when_its_offer_is_closed_and_leaves_for_an_hour_when_it_is_declined()
    {
        using WholeGame game = WithOffer();
        game.Look(game.Dialog<RewardVideoModal>(), "balloon_offer");
        // The second tap works only if closing the offer left the balloon in place; the third then
        // declines it.
        game.Tap("Close", "Balloon", "Nope");
        Assert.False(game.Sees("Balloon"));

        // It hears nothing while another screen is shown.
        game.Tap("People");
        game.Away(TimeSpan.FromMinutes(61));
        game.CloseDialogs();
        game.Tap("People");
        Assert.True(game.Sees("Balloon"));
    }

    [Theory]
    [InlineData("Sweet")]
    [InlineData("Close")]
    [InlineData(null)]
    public void A_watched_film_pays_once_however_the_dialog_is_left(string? button)
    {
        using WholeGame game = WithOffer();
        double before = game.Stats.HardCurrencyAmount;
        game.WatchFilm();
        if (button == "Sweet") game.Look(game.Dialog<RewardVideoModal>(), "balloon_success");
        // Restarting with the dialog still open stands for the player who presses neither button.
        // The reward must have been saved by then.
        if (button is null) game.Restart();
        else game.Tap(button);
        // The three seconds let the header catch up, since the next line compares its text as well
        // as the balance.
        game.Host.Run(3);
        Assert.Equal((before + 3, $"{before + 3}", false), (game.Stats.HardCurrencyAmount, game.Text("Pearls/Amount"), game.Sees("Balloon")));
    }

    private static WholeGame WithOffer()
    {
        var game = new WholeGame(day: 2);
        game.CloseDialogs();
        // The balloon appears only after an absence, and 61 minutes is just over the hour it stays
        // away. The view must then move to its anchor before it can be tapped.
        game.Away(TimeSpan.FromMinutes(61));
        game.CloseDialogs();
        game.Screens.GetActiveScreen!.AnchorHandler!.GoToAnchor(SceneObject.FindAny<Drone>()!.Anchor.Name);
        game.Host.Run(2.5);
        game.Tap("Balloon");
        return game;
    }
}
