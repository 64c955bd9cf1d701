/*
 * Checks, on a day-three game, that a map collector fills with time, shows its arrow and button
 * when full, pays on a tap and is announced by a notification when the player leaves. The
 * constructor gives the well and empties it at once, so each test starts from a collector that has
 * just begun to fill. Well and HasArrow look their objects up through the town screen at every
 * use, so they follow its current state.
 */
using Core;
using Services.Notifications;
using Tests.Model;
using UI;
using UI.Screens;

namespace Tests.Ui.Main.Collectors;

public sealed class MapCollectorTests : IDisposable
{
    private readonly WholeGame _game = new(day: 3);

    public MapCollectorTests()
    {
        // What has just been repaired is full.
        _game.Give("mg01_currency_buckets", 1);
        _game.CloseDialogs();
        Well.OnCollect();
    }

    private MainScreen Town => (MainScreen)_game.Screens.GetScreen(GameScreen.Type.MainScreen);

    private Collector Well => Town.Map.CollectorLoaders[0]!.Collector!;

    private bool HasArrow => Town.ActionItemManager.ActionItems.Any(item => item.anchor == Well.Anchor);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_well_fills_before_the_players_eyes_and_pays_when_it_is_tapped()
    {
        Town.AnchorHandler!.GoToPosition(0);
        _game.Host.Run(1.5);
        // About 1.5 seconds have been played since the well was emptied, so some 8.5 seconds of
        // the four hours remain after this. The ten seconds run further down cross that end.
        _game.Away(TimeSpan.FromHours(4) - TimeSpan.FromSeconds(10));
        _game.CloseDialogs();
        _game.Host.Picture("collectors_filling");
        Assert.False(HasArrow || _game.Sees("Working/CollectButtonFull"));

        _game.Host.Run(10);
        _game.Host.Picture("collectors_ready");
        Assert.True(HasArrow);
        double before = _game.Stats.SoftCurrencyAmount;
        _game.Tap("Working/CollectButtonFull");
        _game.Host.Run(3);
        Assert.Equal((before + 10, $"{before + 10}"), (_game.Stats.SoftCurrencyAmount, _game.Text("Lanterns/Amount")));
        Assert.False(HasArrow || _game.Sees("Working/CollectButtonFull"));
    }

    [Theory]
    [InlineData(GameScreen.Type.MainScreen)]
    [InlineData(GameScreen.Type.StoreScreen)]
    public void A_player_who_leaves_is_told_of_the_first_collector_to_be_ready_if_they_allowed_it(GameScreen.Type from)
    {
        var device = new NotificationLog([.. Enum.GetValues<Zuvirevizuroza>().Except([Zuvirevizuroza.RepeaterCollectorReady])]);
        _game.Give("mg01_currency_crab_pots", 1);
        _game.CloseDialogs();
        Town.Map.CollectorLoaders[1]!.Collector!.OnCollect();
        _game.Screens.CurrentScreen = from;
        var real = _game.Get<IZuvirevizurozasManager>();
        // The log replaces the bound manager while focus changes. The real one is bound again
        // before the assertion, so a failed match does not leave the log in the container.
        PexilLoader.Instance.DependencyContainer!.Bind<IZuvirevizurozasManager>(device);
        _game.Host.Focus(false);
        _game.Host.Focus(true);
        NotificationPromptSaveData.Instance!.PromptAccepted = true;
        _game.Host.Focus(false);
        PexilLoader.Instance.DependencyContainer!.Bind(real);
        // Four hours are 14400 seconds, and the pattern allows up to ten seconds less for time
        // already played. Assert.Single also requires that the two losses of focus together leave
        // exactly one such line.
        Assert.Matches("^RepeaterCollectorReady in (1439.|14400)$", Assert.Single(device.Heard, line => line.StartsWith("Repeater")));
    }
}
