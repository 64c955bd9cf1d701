/*
 * Plays the whole game against its local game server to check that a message told to the signed-in
 * user takes effect exactly as often as it should. Tell puts a message on the server, usually a
 * Sample from messages.json, and Save or Restart makes the game fetch it. Most tests read the
 * balance of Pearls first and compare it at the end, so a lost payment and a double one both show.
 * The last test uses the same processor for its other work, sending analytics events in batches.
 */
using System.Text.Json.Nodes;
using Core.Analytics;
using Core.Auth;
using Platform;
using Server;
using Services;
using UI.Modals;
using Veltrane;

namespace Tests.Server.Messages;

public class UserMessageTests
{
    private const string Pearls = "shrd_currency_hard";

    /// <summary>
    /// Looked up at each use instead of being kept, so a test that restarts the game asks whichever
    /// processor is current by then.
    /// </summary>
    private static UserMessageProcessor Processor => UserMessageProcessor.Instance;

    /// <summary>
    /// A null dialog only skips the dialog check. Rows that pay 0 pearls are not without effect:
    /// bank, friends and attribution are told apart by the last three assertions.
    /// </summary>
    [Theory]
    [InlineData("currency", 5, null)]
    [InlineData("offer", 5, "OfferwallCompleteModal")]
    [InlineData("revu", 5, "OfferwallCompleteModal")]
    [InlineData("email_signup", 5, "EmailSignUpResponseModal")]
    [InlineData("purchase", 5, "PurchaseCompleteModal")]
    [InlineData("support", 5, "SupportUpdateModal")]
    [InlineData("bank", 0, null)]
    [InlineData("gamepass", 0, "PremiumTrackUnlockedModal")]
    [InlineData("friends", 0, null)]
    [InlineData("app_version", 0, null)]
    [InlineData("attribution", 0, null)]
    [InlineData("outreach_message", 0, "OutreachMessageModal")]
    public void A_message_takes_effect_once_however_often_it_is_told(string type, int pearls, string? dialog)
    {
        using var game = new WholeGame(day: 8);
        game.CloseDialogs();
        // Read after the open dialogs are closed, so that nothing they pay is counted as the
        // message's.
        double before = game.Amount(Pearls);
        // The first time it is lost with the program, the second time it comes with the session and with a save.
        Tell(type, Sample(type));
        game.Restart(killed: true);
        game.Host.Run(1);
        if (dialog is not null)
        {
            Modal shown = game.Screens.ActiveModal!;
            Assert.Equal(dialog, shown.GetType().Name);
            game.Look(shown, "message_" + type);
            game.Tap("Panel/Close");
        }
        game.CloseDialogs();
        double after = game.Amount(Pearls);
        Assert.Equal(before + pearls, after);

        Save(game);
        // The save has handed over what was processed, so nothing is left to acknowledge. Without
        // that, the next start would apply the message again.
        Assert.Empty(Processor.GetClientProcessedMessages());
        // A player on the mailing list also tells that of leaving.
        if (type == "email_signup") game.Host.Tolerate("The network cannot be reached");
        game.Restart(killed: true);
        game.Host.Run(1);
        Assert.Equal((after, null), (game.Amount(Pearls), game.Screens.ActiveModal));
        // These three checks run for every type, so they also show that no other message touches
        // the bank, the attribution or the friends.
        Assert.Equal(type == "bank" ? 1 : 0, game.Get<BankService>().ClaimCount);
        Assert.Equal(type == "attribution", AnalyticsSaveData.Instance!.attributedInstallCostDetermined);
        Assert.Equal(type == "friends", PlayerSaveState.Instance.Root.SharedSave.SocialSaveData.KnownFriends.ContainsKey("sample_friend"));
    }

    [Fact]
    public void A_gift_that_the_player_has_not_taken_comes_again()
    {
        using var game = new WholeGame();
        double before = game.Amount(Pearls);
        Tell("support", Sample("support"));
        Save(game);
        Save(game);
        game.Restart();
        // Closing from code does not take the gift, so the message must survive this and the save
        // after it. Only the tap on Ok further down takes it.
        game.Dialog<SupportUpdateModal>().Close();
        Save(game);
        game.Restart();
        game.Dialog<SupportUpdateModal>();
        game.Tap("Ok");
        game.Restart();
        Assert.Equal((before + 5, null), (game.Amount(Pearls), game.Screens.ActiveModal));
    }

    [Fact]
    public void An_unknown_offer_pays_once_and_an_unknown_currency_waits()
    {
        using var game = new WholeGame();
        double before = game.Amount(Pearls);
        JsonObject offer = Sample("offer"), grant = Sample("currency");
        (offer["offer_type"], grant["type"]) = ("moon", "moonbeams");
        Tell("offer", offer);
        Tell("currency", grant);
        game.Host.Expect("Could not find offer : moon");
        Save(game);
        // Of the two messages only one counts as processed. The other has a currency the game does
        // not know and must stay unacknowledged, while the repeated saves below may not pay the
        // offer again.
        Assert.Single(Processor.GetClientProcessedMessages());
        Save(game);
        Save(game);
        Assert.Equal((before + 5, false), (game.Amount(Pearls), game.Screens.preventUpgradeableModals));
    }

    [Fact]
    public void What_a_start_anew_has_not_saved_is_paid_again_and_not_acknowledged_unpaid()
    {
        using var game = new WholeGame();
        double before = game.Amount(Pearls);
        Tell("currency", Sample("currency"));
        // The save fetches the message, but the payment that follows is newer than the saved
        // state, and loading the scene discards it. A final gain of 0 would mean acknowledged but
        // unpaid, 10 paid twice.
        Save(game);
        Scenes.Load("scene_loading");
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        Assert.Equal(before + 5, game.Amount(Pearls));
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)]
    public void Only_a_developer_can_set_off_a_message(bool development, int pearls)
    {
        using var game = new WholeGame(development: development);
        double before = game.Amount(Pearls);
        // The sheet opens and its choice can be tapped in both cases, so only the balance tells
        // whether a message was set off.
        Lantern.App.OpenAddress("https://brindlewick.example/dev/messages");
        game.Host.Step(2);
        game.Look(SceneObject.FindAny<SheetView>()!, "message_samples");
        game.Tap("SheetChoice0", "SheetClose");
        Save(game);
        Assert.Equal(before + pearls, game.Amount(Pearls));
    }

    [Fact]
    public void Analytics_events_go_out_in_batches_and_outlast_a_lost_connection()
    {
        using var game = new WholeGame();
        // With this pause behind it, the first event goes out within the next second, while the
        // second has to wait for a later batch.
        game.Host.Run(6);
        Log("first");
        Log("second");
        game.Host.Run(1);
        Assert.Equal(["first"], Kept());

        game.Host.IsOffline = true;
        // Even a forced flush fails while offline, and the event has to stay in the queue. Losing
        // the focus once the connection is back sends it, and the list shows it neither lost nor
        // doubled.
        game.Host.Await(Processor.FlushVuxolyticEvents(force: true));
        game.Host.IsOffline = false;
        game.Host.Focus(false);
        game.Host.Run(1);
        Assert.Equal(["first", "second"], Kept());

        static void Log(string name) => Processor.LogVuxolyticEvent(new VuxolyticEvent("test_" + name, []));

        // The game writes events of its own to the same log, so only names with the test prefix
        // are kept: "test_first" comes back as "first".
        static string[] Kept() =>
        [
            .. from line in File.ReadLines(Path.Combine(Lantern.App.DataFolder, "analytics/game_server.jsonl"))
               let name = (string)JsonNode.Parse(line)!["EventName"]!
               where name.StartsWith("test_")
               select name["test_".Length..],
        ];
    }

    private static JsonObject Sample(string type) => ServerJson.ReadFile(Path.Combine(StandIns.Surroundings.ContentFolder, "messages.json"))![type]!.AsObject();

    /// <summary>
    /// Needs a signed-in user, so a WholeGame must exist before this is called.
    /// </summary>
    private static void Tell(string type, JsonObject data) => GameNetwork.Current.GameServer.Tell(SignIn.Service.CurrentUser!.UserId, type, data);

    private static void Save(WholeGame game) => Assert.True(game.Host.Await(UserService.Instance.SaveUserToServer()));
}
