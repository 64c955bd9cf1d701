/*
 * Plays through the friends tab: the ranking and its bonus, the event's ranking, the Facebook
 * log-in and the change of name. Each test starts a WholeGame on a given day, where needed finds
 * friends through the local social services, taps its way on and lets the host run so that answers
 * and animations can arrive. Rows and Ranking then read the leaderboard from the scene. Shared
 * holds the saved flags about names; a prepare callback sets them for the start of the game.
 */
using Core;
using Core.Auth;
using Platform.GameServer;
using Platform.Social;
using Server;
using Services;
using UI;
using UI.Modals;
using UI.Screens;
using static Tests.Accounts.Neighbourly;

namespace Tests.Accounts;

public class FriendsTests
{
    /// <summary>
    /// Looked up in the scene at each use, so the rows are current; a leaderboard has to be there.
    /// </summary>
    private static ListLeaderboard[] Rows => [.. SceneObject.FindAny<FriendsLeaderboard>()!.Object.GetAllInChildren<ListLeaderboard>()];

    /// <summary>
    /// Shortens a row to rank, first name and score: Shy Dorothy in seventh place on day 2 becomes
    /// "7 Shy Day 2".
    /// </summary>
    private static string[] Ranking => [.. Rows.Select(row => $"{row.Rank.Text} {row.ProfileName.Text.Split(' ')[0]} {row.Score.Text}")];

    [Fact]
    public void The_player_is_ranked_after_friends_of_the_same_day_and_they_move_on()
    {
        using var game = new WholeGame(day: 4);
        game.SaveNow();
        game.Tap("Friends");
        game.Look(game.Screens.GetActiveScreen!, "friends_unconnected");
        game.FindFriends();
        game.SaveNow();
        game.Host.Run(1);
        game.Look(game.Screens.GetActiveScreen!, "friends");

        // Robin is the player: on day 4 like Ngozi, but placed after her.
        Assert.Equal(["1 Imogen Day 7", "2 Teo Day 5", "3 Ngozi Day 4", "4 Robin Day 4", "5 Jörn Day 3", "6 Yuki Day 2", "7 Shy Day 2", "8 Grandpa Day 1"], Ranking);
        Assert.Equal(["Shy Dorothy"], Rows.Where(row => row.ProfilePicture.Sprite is null).Select(row => row.ProfileName.Text));
        // Eight rows are seven friends and the player, so seven badges and 7 of 25 for the bonus.
        Assert.Equal((7, "7/25"), (Rows.Count(row => row.NewBadge.Active), game.Text("Bonus/Count")));
        var list = (LayoutRect)Rows[0].Node.Parent!;
        float height = list.Rect.Height;
        game.Host.Run(7);
        // Seven more seconds must not change the list's height, which a layout that keeps growing
        // would do.
        Assert.Equal(height, list.Rect.Height);

        game.Tap("Bonus");
        game.Look(game.Dialog<LiquorBonusModal>(), "dialog_LiquorBonusModal");
        // The bonus stops at 25, so 30 friends still bring +25.
        game.Dialog<LiquorBonusModal>().SetUp(30);
        Assert.Equal("+25", game.Text("Lanterns/Amount"));
        game.Tap("Ok", "Invite", "SheetChoice0", "Board/Close");
        Assert.EndsWith(" https://brindlewick.example/invite", App.Clipboard);

        // A day later the friends have moved on, Imogen from day 7 to day 10, and rows seen before
        // have lost their badge.
        game.Restart(away: TimeSpan.FromDays(1));
        game.CloseDialogs();
        game.Tap("Friends");
        game.Host.Run(2.5);
        Assert.Equal(("1 Imogen Day 10", false), (Ranking[0], Rows.Any(row => row.NewBadge.Active)));
    }

    [Fact]
    public void After_a_night_in_which_the_game_was_minimised_friends_are_asked_for_again()
    {
        using var game = new WholeGame(day: 4);
        game.FindFriends();
        string[] before = Ranking;
        game.Tap("Board/Close");
        // The game is left and resumed without a restart, so the new ranking can't come from a
        // fresh start.
        game.Away(TimeSpan.FromDays(1));
        game.CloseDialogs();
        game.Tap("Friends");
        game.Host.Run(2.5);
        Assert.NotEqual(before, Ranking);
    }

    [Fact]
    public void A_failed_look_up_leaves_the_rows_and_a_second_one_has_to_wait()
    {
        using var game = new WholeGame(day: 4);
        game.FindFriends();
        string[] before = Ranking;
        // With its calls lost, the look-up started next stays under way, and a second request
        // meanwhile is turned down with an exception.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/leaderboard", LosesCall = true, Times = 4 });
        SceneObject.FindAny<FriendsLeaderboard>()!.RefreshLeaderboard();
        Assert.Throws<ConcurrentRequestException>(() => game.Host.Await(game.Get<ISocial>().GetFriendsLeaderboard(0)));
        // Looks every half second for four seconds, so that rows which vanish for a while and come
        // back are noticed too.
        for (int i = 0; i < 8; i++)
        {
            game.Host.Run(0.5);
            Assert.Equal(before, Ranking);
        }
        Assert.False(game.Sees("Notice") || game.Screens.AreModalsQueued);
    }

    [Fact]
    public void In_an_event_those_who_stayed_at_home_come_last_and_add_nothing()
    {
        // An hour into the regatta the event is open to enter.
        using var game = new WholeGame(day: 6, at: Festivities.Regatta.AddHours(1));
        game.CloseDialogs();
        game.FindFriends();
        game.Tap("Board/Close");
        game.EnterEvent();
        game.Tap("Friends", "FriendsTab");
        game.Host.Run(2.5);
        game.Look(game.Screens.GetActiveScreen!, "friends_event");

        Assert.Equal(["Imogen", "Teo", "Jörn", "Yuki", "Robin", "Ngozi", "Grandpa", "Shy"], Ranking.Select(row => row.Split(' ')[1]));
        Assert.Contains(Rows, row => row.NewBadge.Active);
        // The heading sits directly above the sixth row, so Ngozi, Grandpa and Shy are the ones at
        // home. The four friends above Robin are those who count for the bonus below.
        Assert.Equal(Rows[5].Node.SiblingIndex - 1, SceneObject.Find("NotInEvent")!.Node.SiblingIndex);
        Assert.Equal(4, game.Get<ISocial>().GetCurrentBonusFriendCount());
        var friend = new SocialFriend { CurrentEvent = game.Event.ContentInfo.id };
        // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4, where rounding up
        // would give 3 and cutting off would give 3 for the second.
        Assert.Equal([2, 4], new[] { 2.5, 3.5 }.Select(earned =>
        {
            friend.EventData.GameCurrency = earned;
            return SceneObject.FindAny<FriendsLeaderboard>()!.ScoreEventFriend(friend);
        }));

        game.Tap("Friends");
        Assert.False(game.Sees("Friends/On/Alert/Badge"));
        // The conflict dialog must show the day of the main town, 6, even though the event was
        // entered.
        game.Tap("Settings", "PlayGames/Connect", Edda);
        Assert.Equal("Day 6", game.Text("Local/Day"));
    }

    [Fact]
    public void From_the_sixth_day_on_the_tab_asks_once_when_it_is_left()
    {
        using var game = new WholeGame(day: 6);
        game.Tap("Friends", "Board/Close");
        game.Look(game.Dialog<FacebookNagModal>(), "dialog_FacebookNagModal");
        // Leaving the tab a second time must bring no dialog.
        game.Tap("Panel/Close", "Friends", "Board/Close");
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void A_login_that_is_no_longer_valid_is_renewed()
    {
        using var game = new WholeGame(day: 4);
        game.FindFriends();
        Platform.Conduct facebook = ((LocalFacebook)SocialServices.Facebook).Conduct;
        // A failure with this message is what makes the upload of friends end in the dialog for
        // connecting again.
        facebook.Failure = new InvalidOperationException("OAuthException");
        game.Get<ISocial>().TryUploadingFriends();
        game.Host.Run(3);
        game.Look(game.Dialog<FacebookReconnectModal>(), "dialog_FacebookReconnectModal");

        // The service works again before the new log-in is tried.
        facebook.Failure = null;
        game.TapAndReload("LogIn");
        game.Host.Run(1);
        Assert.False(game.Get<ISocial>().GetFacebookConnectionStatus());
    }

    [Fact]
    public void Nan_leads_to_the_name_which_is_free_once_and_paid_for_once()
    {
        using var game = new WholeGame(day: 5, prepare: () => Shared.NameChangeIntroShown = false);
        game.Host.Run(3);
        game.Look(game.Dialog<CustomNameIntroModal>(), "name_intro_1");
        game.Tap("ShowMe");
        game.Host.Run(1.5);
        game.Look(game.Dialog<CustomNameIntroModal>(), "name_intro_2");
        game.Tap("ShowMe");
        Assert.True(Shared.NameChangeIntroShown);

        // Each refusal leaves the dialog open for the next name. Five letters are too few and 17
        // too many, while the names of 6 and 16 letters further down are accepted; spaces alone
        // count as empty.
        foreach ((string name, string error) in new[]
        {
            ("", "empty"), ("Abcde", "tooshort"), ("Abcdefghijklmnopq", "toolong"), ("      ", "empty"), ("<b>Bold</b>", "invalidname"),
            ("big idiot", "profanity"), ("nan tallow", "taken"),
        })
        {
            game.Enter(name);
            game.Tap("Save");
            Assert.Equal(Localization.Translator.Phrase("customname_error_" + error), game.Text("Error"));
        }
        game.Look(game.Dialog<ChangeNameModal>(), "dialog_ChangeNameModal");
        // Giving the difference makes the amount exactly 100, whatever the game began with.
        game.Give(Pearls, 100 - game.Amount(Pearls));
        game.Enter("Quacks");
        game.Tap("Save");
        // The first change is free, so all 100 are still there; names are shown in capitals.
        Assert.Equal(("QUACKS", 100), (game.Text("Me/Name"), game.Amount(Pearls)));

        game.Tap("ChangeName");
        game.Enter("Abcdefghijklmnop");
        Button save = game.Dialog<ChangeNameModal>().PositiveButton!;
        // Two presses before the host runs again must be charged once: 100 becomes 50, not 0.
        save.Press();
        save.Press();
        game.Host.Run(1);
        Assert.Equal(50, game.Amount(Pearls));

        // Saving the name one already has closes the dialog and costs nothing.
        game.Tap("ChangeName");
        game.Enter("Abcdefghijklmnop");
        Assert.Equal("ABCDEFGHIJKLMNOP", game.Text("Field/Text"));
        game.Tap("Save");
        Assert.Equal((null, 50), (game.Screens.ActiveModal, game.Amount(Pearls)));

        // 49 is one short of the price of 50, so the shop dialog opens and the old name is still
        // there after the restart.
        game.Stats.RemoveCurrencyAmount(Pearls, 1, "test");
        game.Tap("ChangeName");
        game.Enter("Too dear");
        game.Tap("Save");
        game.Dialog<GetMoreCurrencyModal>();
        game.Restart();
        Assert.Equal("ABCDEFGHIJKLMNOP", UserService.Instance.CurrentSession!.PlayerData.name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_chosen_a_name_is_not_led_to_it(bool before)
    {
        // The free change is marked as used either before the game starts or just after, before
        // the host runs; both must keep the introduction away.
        using var game = new WholeGame(day: 5, prepare: () => (Shared.NameChangeIntroShown, Shared.FreeNameChangeUsed) = (false, before));
        Shared.FreeNameChangeUsed = true;
        game.Host.Run(3);
        Assert.Null(game.Screens.ActiveModal);
        game.Tap("Friends");
        game.Host.Run(1.5);
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void A_player_who_may_not_be_renamed_is_told_at_once()
    {
        using var game = new WholeGame(day: 3, prepare: () => Shared.NameChangeRevoked = true);
        game.Tap("Friends", "ChangeName");
        Assert.Equal(("Your name can't be changed.", false), (game.Text("Error"), game.Dialog<ChangeNameModal>().PositiveButton!.Interactable));
    }

    [Fact]
    public void The_servers_word_of_friends_adds_strangers_without_a_face_but_never_the_player()
    {
        using var game = new WholeGame(day: 4);
        game.FindFriends();
        // p101 is the player's own id at the provider, so the stranger alone raises the count from
        // 7 to 8.
        var message = new FriendUserMessage { Friends = [new() { ID = "p101" }, new() { ID = "stranger" }] };
        game.Host.Await(message.Process(PexilLoader.Instance.DependencyContainer!));
        game.Host.Run(2.5);
        Assert.Equal(("8/25", 8), (game.Text("Bonus/Count"), Rows.Length));
        Assert.Null(Shared.SocialSaveData.KnownFriends["stranger"].PictureTask);
    }
}
