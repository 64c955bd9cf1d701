/*
 * Opens gift links in a running game and checks which dialog comes and what the player is paid.
 * Nearly every case is made from the one sound link, Gift, by replacing a piece of its text.
 * Follow opens the link and lets the host run, since the dialog and the server's answer come only
 * with later frames. ServerFaults stand in where the server has to lose an answer or to agree to a
 * gift it doesn't know.
 */
using Core;
using Platform.GameServer;
using UI.Modals;
using UI.Modals.EventModals;

namespace Tests.Server.Messages;

public class DeepLinkTests
{
    private const string Pearls = "shrd_currency_hard";

    /// <summary>
    /// Carries the currency, the amount of 25, the gift's id and whether it belongs to an event;
    /// deep_link_sub1 is the day it expires. The tests alter it with Replace, which does nothing
    /// when the text isn't found, so a change here must be carried over to their rows.
    /// </summary>
    private const string Gift = "https://brindlewick.example/visit?media_source=deeplink_reward_popup"
        + "&deep_link_value=1CURR_shrd_currency_hard_2AMNT_25_3ID_lost_and_found_4EV_false_5TO_&deep_link_sub1=Jan-01-2100";

    [Fact]
    public void A_link_pays_once_also_when_an_answer_is_lost_or_it_is_followed_twice_at_once()
    {
        using var game = new WholeGame();
        double before = game.Amount(Pearls);
        // The answer to the first redeeming is cut off, so the client must ask again without being
        // paid again.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/deeplink/redeem", CutsAnswer = true });
        // No frame runs between this opening and the one in Follow, so both links are under way
        // together.
        Lantern.App.OpenAddress(Gift);
        Follow(game, Gift);
        game.Look(game.Dialog<SupportUpdateModal>(), "link_gift");
        Assert.Equal(before + 25, game.Amount(Pearls));
        game.Tap("Ok");
        Assert.Null(game.Screens.ActiveModal);

        Follow(game, Gift);
        game.Dialog<DeepLinkUsedModal>();
        // The used link must be known even after the program was killed.
        game.Restart(killed: true);
        Follow(game, Gift);
        game.Dialog<DeepLinkUsedModal>();
        Assert.Equal(before + 25, game.Amount(Pearls));
    }

    /// <summary>
    /// Each row spoils one piece. Without a dialog it is the server that refuses, with a 400, as
    /// for an amount of 2500 instead of 25. With a code the client's message must contain it: NaN
    /// and -25 both give CAE.
    /// </summary>
    [Theory]
    [InlineData("Jan-01-2100", "Jan-05-2026", "DeepLinkExpiredModal", null)]
    [InlineData("_25_", "_2500_", null, null)]
    [InlineData("lost_and_found", "made_up", null, null)]
    [InlineData("shrd_currency_hard", "mg01_currency_soft", null, null)]
    [InlineData("shrd_currency_hard", "moonbeams", "DeepLinkEventScopeModal", null)]
    [InlineData("4EV_false", "4EV_TRUE", "DeepLinkNoEventModal", null)]
    [InlineData("_25_", "_NaN_", "DeepLinkUnredeemableModal", "CAE")]
    [InlineData("_25_", "_-25_", "DeepLinkUnredeemableModal", "CAE")]
    [InlineData("_3ID", "", "DeepLinkUnredeemableModal", "IDE-CAE")]
    [InlineData("media_source", "medium", "DeepLinkUnredeemableModal", "DMSM")]
    [InlineData("Jan-01-2100", "", "DeepLinkUnredeemableModal", "DSE")]
    [InlineData("deeplink_reward_popup", "poster", "DeepLinkUnredeemableModal", "DMSND")]
    [InlineData("reward_popup", "other", "DeepLinkUnredeemableModal", "DMSNS")]
    public void A_link_that_is_not_as_it_was_given_out_pays_nothing(string sound, string altered, string? dialog, string? code)
    {
        using var game = new WholeGame();
        (double, double) before = (game.Stats.HardCurrencyAmount, game.Stats.SoftCurrencyAmount);
        if (dialog is null) game.Host.Expect("400");
        Follow(game, Gift.Replace(sound, altered), seconds: 5);
        Assert.Equal(dialog, game.Screens.ActiveModal?.GetType().Name);
        if (code is not null) Assert.Contains(code, game.Text("Message"));
        Assert.Equal(before, (game.Stats.HardCurrencyAmount, game.Stats.SoftCurrencyAmount));
    }

    /// <summary>
    /// The link comes with the start options, before there is a town to show the gift in.
    /// </summary>
    [Fact]
    public void A_link_that_starts_the_program_waits_for_the_town()
    {
        using var host = new GameHost();
        Start.Game(host, new StartOptions { Tutorials = false, Link = new Uri(Gift) });
        host.AwaitGame();
        host.Run(1);
        Assert.NotNull(SceneObject.FindAny<SupportUpdateModal>());
    }

    /// <summary>
    /// Follows the same link from the town, from inside the event and from the town again. In the
    /// town it leads to the Enter button; inside the event it brings up the exit dialog, which is
    /// closed here to stay.
    /// </summary>
    [Fact]
    public void A_link_to_the_running_event_taps_its_button_wherever_the_player_is()
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        string link = Gift.Replace("4EV_false", "4EV_true");
        game.CloseDialogs();
        Follow(game, link, seconds: 3);
        game.Tap("Enter");
        game.AwaitContent(inEvent: true);
        game.Tap("Panel/Close", "Go");
        game.CloseDialogs();

        Follow(game, link, seconds: 3);
        game.Dialog<EventExitModal>().Close();
        game.GoHome();
        game.CloseDialogs();
        Follow(game, link, seconds: 3);
        Assert.True(game.Sees("Enter"));
    }

    [Theory]
    [InlineData(true, "mg01_currency_soft", "DeepLinkMainGameScopeModal")]
    [InlineData(false, Festivities.Ducks, "DeepLinkEventScopeModal")]
    public void A_gift_for_the_other_content_waits_until_the_player_is_there(bool inEvent, string currency, string notice)
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        if (inEvent) game.EnterEvent();
        game.CloseDialogs();
        // The server has no such gift, so it is made to agree.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/deeplink/redeem", Status = System.Net.HttpStatusCode.OK, Text = "{}" });
        // In the wrong content the link brings only a notice; the gift itself must appear after
        // the change, without following the link again.
        Follow(game, Gift.Replace(Pearls, currency));
        Assert.Equal(notice, game.Screens.ActiveModal?.GetType().Name);
        game.Tap("Ok");

        if (inEvent) game.GoHome();
        else
        {
            game.TapEventButton("InProgress");
            game.Tap("Enter");
            game.AwaitContent(inEvent: true);
        }
        // Arriving may bring other dialogs first. They are closed one by one, with half a second
        // for the next to open, until the gift's is on top or none is left.
        while (game.Screens.ActiveModal is { } other and not SupportUpdateModal)
        {
            other.Close();
            game.Host.Run(0.5);
        }
        game.Look(game.Dialog<SupportUpdateModal>(), "link_gift_" + currency);
        // Compares the whole amount, not the growth, so the player must have had none of this
        // currency before.
        Assert.Equal(25, game.Amount(currency));
    }

    private static void Follow(WholeGame game, string address, double seconds = 1.5)
    {
        Lantern.App.OpenAddress(address);
        game.Host.Run(seconds);
    }
}
