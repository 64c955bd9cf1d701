/*
 * Connects towns to Facebook and Play Games accounts and checks which town the player has
 * afterwards. A test opens the settings, taps a row's Connect and picks a person on the sign-in
 * sheet; if that person already has another town, AccountConflictModal offers both. Taking the
 * other town reloads the game, so the settings have to be opened again. Restarts show what was
 * really saved, and some tests read or change the player files in the data folder directly.
 * BringTown swaps the saved town for one under another id between two starts.
 */
using System.Text.Json.Nodes;
using Core.Auth;
using DefaultNamespace;
using Platform.GameServer;
using Platform.SignIn;
using Platform.Social;
using Server;
using UI.Modals;
using static Tests.Accounts.Neighbourly;

namespace Tests.Accounts;

public class LinkingTests
{
    /// <summary>
    /// Facebook pays 20 pearls for the link and shows the first name; Play Games pays nothing and
    /// shows the full name.
    /// </summary>
    [Theory]
    [InlineData("Facebook", ProviderIds.Facebook, "Robin", 20)]
    [InlineData("PlayGames", ProviderIds.GooglePlayGames, "Robin Ashgrove", 0)]
    public void A_link_keeps_the_town_and_outlasts_a_restart(string row, string provider, string name, int reward)
    {
        using var game = new WholeGame(day: 3);
        (string player, double pearls) = (UserService.Instance.GetUserId(), game.Amount(Pearls));
        game.OpenSettings();
        game.Tap($"{row}/Connect");
        game.Host.Picture("sheet_sign_in");
        game.Tap("SheetClose");
        // Closing the sheet must leave the account without a link, so the second attempt starts
        // from nothing.
        Assert.Empty(SignIn.Service.CurrentUser!.Providers);

        game.Tap($"{row}/Connect");
        // Nobody is hurried on the sheet.
        game.Host.Run(11);
        // The clock leaps ahead at once; the short run after it would bring out a time limit that
        // had passed.
        game.Host.Clock.Advance(TimeSpan.FromSeconds(40));
        game.Host.Run(0.2);
        game.Tap(Robin);
        game.Restart();

        game.OpenSettings();
        Assert.Equal((player, pearls + reward, name), (UserService.Instance.GetUserId(), game.Amount(Pearls), game.Text($"{row}/LoggedIn")));
        Assert.Equal([new ProviderEntry(provider, "p101")], SignIn.Service.CurrentUser!.Providers);
    }

    [Theory]
    [InlineData("Facebook")]
    [InlineData("PlayGames")]
    public void In_a_conflict_the_chosen_town_goes_on_and_the_other_is_unharmed(string row)
    {
        using var game = new WholeGame(day: 2);
        // A round 1000 tells this town apart from the other, whose pearls are counted below.
        game.Give(Pearls, 1000 - game.Amount(Pearls));
        string mine = UserService.Instance.GetUserId(), myAccount = SignIn.Service.CurrentUser!.UserId;
        game.OpenSettings();
        game.Tap($"{row}/Connect", Edda);
        game.Look(game.Dialog<AccountConflictModal>(), "dialog_AccountConflictModal");
        Assert.Equal(("Day 2", "Day 4"), (game.Text("Local/Day"), game.Text("Cloud/Day")));

        game.Tap("KeepThis");
        game.Restart();
        // Keeping the local town also gives up the Facebook log-in that led to the conflict.
        Assert.Equal((mine, 1000, false), (UserService.Instance.GetUserId(), game.Amount(Pearls), FacebookAuthManager.IsLoggedIn()));

        // Makes 1007, the amount by which the town left behind is recognised at the end.
        game.Give(Pearls, 7);
        game.OpenSettings();
        game.Tap($"{row}/Connect", Edda);
        game.TapAndReload("TakeCloud");
        // The other town was offered as day 4, which is index 3, and comes with its own money:
        // none of the 1007 pearls goes along.
        Assert.Equal((3, 85, 340), (game.Stats.CurrentStageIndex, game.Amount(Pearls), game.Stats.SoftCurrencyAmount));
        game.Host.Run(2);
        game.Host.Picture("cloud_town");
        Assert.NotEmpty(game.Stats.StageGenerators);
        // One pearl more has to be there after the restart, 86, which shows that saving now goes
        // to the town that was taken.
        game.Give(Pearls, 1);
        game.Restart();
        Assert.Equal((3, 86), (game.Stats.CurrentStageIndex, game.Amount(Pearls)));

        // The file of the town left behind must still name its old account and hold 1000 + 7
        // pearls.
        var left = Platform.ServerJson.ReadFile(Path.Combine(App.DataFolder, "players", mine + ".json"))!;
        Assert.Equal((myAccount, 1007), ((string?)left["account"]!["id"], (double)left["gameState"]!["SharedSave"]!["CurrencyLookup"]![Pearls]!["amount"]!));
    }

    [Fact]
    public void Dates_are_in_the_language_of_the_texts_around_them()
    {
        // The fixed clock makes the dates predictable: German puts the day first, in figures with
        // dots in the dialog and with the month's name in the news.
        using var game = new WholeGame(day: 5, offers: true, language: "DE", at: new DateTimeOffset(2026, 12, 27, 12, 0, 0, TimeSpan.Zero));
        game.OpenSettings();
        game.Tap("Facebook/Connect", Edda);
        Assert.StartsWith("27.12.2026", game.Text("Local/Time"));
        game.Look(game.Dialog<AccountConflictModal>(), "dialog_AccountConflictModal_german");
        game.Tap("KeepThis");
        game.CloseDialogs();
        game.Tap("Sides/News");
        game.Host.Run(1);
        Assert.Contains("21. Dezember 2026", game.Text("Date"));
        game.Look(game.Dialog<SettingsModal>(), "news_german");
    }

    /// <summary>
    /// The order is tried both ways round, since the two providers keep their log-ins differently.
    /// </summary>
    [Theory]
    [InlineData("Facebook", "PlayGames")]
    [InlineData("PlayGames", "Facebook")]
    public void A_connected_town_that_was_left_for_another_can_be_had_back(string home, string other)
    {
        using var game = new WholeGame(day: 2);
        game.OpenSettings();
        game.Tap($"{home}/Connect", Robin);
        game.OpenSettings();
        game.Tap($"{other}/Connect", Edda);
        game.TapAndReload("TakeCloud");
        game.Restart();
        // Index 3 is the other person's day 4; the town at home is on day 2, so index 1 at the end
        // means it has come back.
        Assert.Equal(3, game.Stats.CurrentStageIndex);

        game.OpenSettings();
        game.Tap($"{home}/Connect");
        // The sheet does not open in each case, as a log-in may still be there, so the tap depends
        // on it.
        if (game.Sheet is not null) game.Tap(Robin);
        game.TapAndReload("TakeCloud");
        game.Restart();
        Assert.Equal(1, game.Stats.CurrentStageIndex);
    }

    [Fact]
    public void A_town_from_another_computer_says_whose_it_is()
    {
        using var game = new WholeGame(day: 3);
        game.FindFriends();
        // Without this file the device forgets its Facebook log-in while the town stays connected
        // to Robin, as if it had come from elsewhere.
        game.Restart(prepare: () => File.Delete(Path.Combine(App.DataFolder, "facebook.json")));
        game.OpenSettings();
        // Picks somebody other than the town's owner, so the dialog names Robin instead of
        // linking.
        game.Tap("Facebook/Connect", "SheetChoice1");
        game.Look(game.Dialog<AccountConflictModal>(), "dialog_AccountConflictModal_owner");
        Assert.Contains("connected to Robin", game.Text("Owner/Words"));
        // With the owner chosen, the same button connects without a conflict.
        game.Tap("Understood", "Facebook/Connect", Robin);
        Assert.Equal("Robin", game.Text("Facebook/LoggedIn"));
    }

    [Fact]
    public void A_town_put_in_the_place_of_a_connected_one_can_be_connected_too()
    {
        using var game = new WholeGame(day: 2);
        game.OpenSettings();
        game.Tap("Facebook/Connect", Robin);
        // The town arrives without an account, while the log-in from before the swap belongs to
        // the town it replaced.
        string brought = BringTown(game, account: null);
        Assert.Equal(brought, UserService.Instance.GetUserId());

        game.OpenSettings();
        game.Tap("Facebook/Connect");
        if (game.Sheet is not null) game.Tap(Robin);
        Assert.Equal((brought, "Robin"), (UserService.Instance.GetUserId(), game.Text("Facebook/LoggedIn")));
    }

    [Theory]
    [InlineData("Facebook", ProviderIds.Facebook, "Robin")]
    [InlineData("PlayGames", ProviderIds.GooglePlayGames, "Robin Ashgrove")]
    public void A_town_put_in_the_place_of_another_players_stays_its_owners(string row, string provider, string owner)
    {
        using var game = new WholeGame(day: 2);
        game.OpenSettings();
        game.Tap($"{row}/Connect", "SheetChoice1");
        // The town brings an account already linked to p101, who is Robin, whereas the person
        // signed in on this device is another.
        string brought = BringTown(game, new JsonObject { ["id"] = "found-" + new string('a', 24), ["providers"] = new JsonObject { [provider] = "p101" } });
        game.Restart();
        Assert.Equal(brought, UserService.Instance.GetUserId());

        game.OpenSettings();
        // Facebook has to be connected again by the owner; the Play Games row must show the owner
        // without a tap.
        if (row == "Facebook") game.Tap("Facebook/Connect", Robin);
        Assert.Equal(owner, game.Text($"{row}/LoggedIn"));
    }

    [Fact]
    public void Without_a_preview_the_link_is_given_up()
    {
        using var game = new WholeGame();
        // Losing the preview three times leaves the game with nothing to compare, so the dialog
        // has to show its failure instead of two towns.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/cloudUserPreview", LosesCall = true, Times = 3 });
        game.Host.Tolerate("The connection was lost");
        game.OpenSettings();
        game.Tap("Facebook/Connect", Edda);
        Assert.True(game.Host.RunUntil(() => game.Sees("Failed")));
        game.Look(game.Dialog<AccountConflictModal>(), "dialog_AccountConflictModal_error");

        game.Tap("Support", "SheetChoice0");
        // The text for support names the account that was tried, p103, and the log-in is undone.
        Assert.Contains("CloudAccount: p103", game.Sheet!.Text.Phrase);
        Assert.False(FacebookAuthManager.IsLoggedIn());
    }

    [Fact]
    public void An_unlink_that_fails_says_so()
    {
        using var game = new WholeGame(day: 3);
        game.FindFriends();
        // Cut off after the link was made, so that it is the unlinking that fails; the error must
        // reach the caller.
        SignIn.Local.Conduct.IsOffline = true;
        Assert.Throws<IOException>(() => game.Host.Await(AuthManager.Instance.FacebookAuthManager.UnLinkFacebookAccountAsync()));
    }

    [Fact]
    public void Achievements_are_unlocked_only_for_a_player_who_is_signed_in()
    {
        using var game = new WholeGame();
        // Reached before anybody is signed in, so it must leave no trace in the list checked at
        // the end.
        Achievements.Instance.StageReached(2);
        game.OpenSettings();
        game.Tap("PlayGames/Connect", Robin);
        foreach (int stage in new[] { 3, 4, 25 }) Achievements.Instance.StageReached(stage);
        // Of the stages reached, counted from zero, 4 is day 5 and unlocks its achievement; 3 and
        // 25 add nothing.
        Assert.Equal([Achievements.Instance.START_DAY_5], ((LocalPlayGames)SocialServices.PlayGames).Achievements);
    }

    [Fact]
    public void Apples_sign_in_has_its_nonces_and_is_refused_on_this_device()
    {
        using var host = new GameHost();
        // The nonce has exactly 32 characters, from digits, letters without the capital W, and
        // three signs. Unlike a dollar sign, \z would not let a line break at the end pass.
        Assert.Matches(@"^[0-9A-VX-Za-z._-]{32}\z", SignInWithApple.GenerateRandomString(32));
        // The known SHA-256 digest of "abc" begins like this, written in lower-case hexadecimal.
        Assert.StartsWith("ba7816bf8f01cfea", SignInWithApple.GenerateSHA256NonceFromRawNonce("abc"));
        Assert.Throws<AuthException>(() => host.Await(SignInWithApple.SignInAndConsumeFirebaseCredential()));
    }

    /// <summary>Starts with a town from another computer in the place of the one that is there.</summary>
    private static string BringTown(WholeGame game, JsonNode? account)
    {
        // The new id has 24 letters and differs from the replaced one, so a test can tell which
        // town is loaded.
        string replaced = UserService.Instance.GetUserId(), brought = new('a', 24);
        // The swap is done in the restart's prepare callback. The town is read before the files
        // are deleted, gets the given account or none, and is written under the new id, which also
        // replaces the old one throughout its text.
        game.Restart(prepare: () =>
        {
            string players = Path.Combine(App.DataFolder, "players");
            JsonObject town = Platform.ServerJson.ReadFile(Path.Combine(players, replaced + ".json"))!.AsObject();
            town.Remove("account");
            if (account != null) town["account"] = account;
            Array.ForEach(Directory.GetFiles(players), File.Delete);
            File.WriteAllText(Path.Combine(players, brought + ".json"), town.ToJsonString().Replace(replaced, brought));
        });
        return brought;
    }
}
