using Platform.Ads;
using UI.Buttons;
using UI.Modals;
using static UI.Buttons.RewardedVideoButton;

namespace Tests.Ui.Main.Boost;

/// <summary>The boost's dialog, and with it the film button, which stays on the screen there whatever happens.</summary>
public sealed class SunnyWeatherTests : IDisposable
{
    private readonly WholeGame _game = new(day: 2);

    public SunnyWeatherTests()
    {
        _game.CloseDialogs();
        _game.Tap("Weather");
    }

    private int Hours => (int)Math.Round(_game.Stats.VideoMultiplierTimedBoost!.TimeRemaining / 3600);

    private PossibleStates Face => SceneObject.FindAny<RewardedVideoButton>()!.CurrentState;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Films_and_tickets_bring_an_hour_each_until_it_is_full()
    {
        var dialog = _game.Dialog<MultiplierModal>();
        _game.Look(dialog, "boost_cloudy");
        _game.StartFilm();
        _game.Host.Picture("advert");
        _game.Tap("SheetClose");
        Assert.Equal(0, Hours);

        _game.WatchFilm();
        Assert.Equal(1, Hours);
        _game.Give(_game.Stats.AdTicketCurrencyId!, 2);
        _game.Host.Run(1.1);
        Assert.Equal("2/1", _game.Text("Tally"));
        _game.Look(dialog, "boost_sunny");
        _game.Tap("Tickets");
        Assert.Equal("1/1", _game.Text("Tally"));
        _game.Tap("Tickets");
        Assert.Equal((3, 0), (Hours, _game.Stats.AdTicketsCurrencyAmount));

        _game.WatchFilm();
        Assert.Equal((4, false), (Hours, _game.Sees("AddTime")));
        _game.Look(dialog, "boost_full");
        _game.Tap("Full");
        Assert.Null(_game.Screens.ActiveModal);

        _game.Tap("Weather");
        Assert.Equal((true, false), (_game.Sees("Full"), _game.Sees("AddTime")));
        _game.Away(TimeSpan.FromHours(5));
        Assert.Equal((false, true), (_game.Sees("Full"), _game.Sees("AddTime")));
    }

    [Theory]
    [InlineData(AdError.NoConnection, 0, PossibleStates.NO_INTERNET, 0)]
    [InlineData(524, 0, PossibleStates.NOT_AVAILABLE, 1)]
    [InlineData(524, 1.2, PossibleStates.AVAILABLE, 1)]
    [InlineData(AdError.NoConnection, 8, PossibleStates.AVAILABLE, 1)]
    public void A_film_that_will_not_open_pays_once_unless_the_connection_is_missing(int code, double secondsToFail, PossibleStates face, int hours)
    {
        Cinema.AdService.ShowFailureCode = code;
        Cinema.AdService.Conduct.Delay += TimeSpan.FromSeconds(secondsToFail);
        _game.Tap("WatchFilm");
        Assert.True(_game.Sees("InputBlocker"));
        _game.Host.Run(6.2);
        Assert.Equal(face, Face);
        _game.Host.Run(12);
        Assert.Equal((hours, PossibleStates.AVAILABLE, false), (Hours, Face, _game.Sees("InputBlocker")));
    }

    [Fact]
    public void A_dialog_that_hides_the_button_during_its_attempt_can_be_tapped()
    {
        Cinema.AdService.ShowFailureCode = 524;
        _game.Tap("WatchFilm");
        _game.Screens.ShowModal<ComingSoonModal>(forceToTopOfQueue: true);
        Assert.False(_game.Sees("InputBlocker"));
    }

    [Fact]
    public void When_loading_has_given_up_the_player_can_try_again()
    {
        _game.StartFilm();
        Cinema.AdService.Conduct.IsOffline = true;
        Assert.True(_game.Host.RunUntil(() => Face == PossibleStates.RETRY, TimeSpan.FromSeconds(20)));
        Cinema.AdService.Conduct.IsOffline = false;
        _game.Tap("Retry");
        _game.WatchFilm();
        Assert.Equal(2, Hours);
    }
}
