/*
 * Exercises the local game server through the game's own HTTP client: messages waiting for a
 * player, call order, unknown paths, the event calendar and the mail pop-up. Each test gets a new
 * GameHost, signs in and then mostly talks through Save, which posts the current PlayerSaveState
 * to "/user" and hands back the answer. Days pass by advancing the host's clock. The calendar test
 * calls WriteSchedule before it signs in, so that its session belongs to the server with its own
 * events.
 */
using System.Text.Json.Nodes;
using Core.Auth;
using Platform.GameServer;
using Server;
using Services;
using Veltrane;

namespace Tests.Server;

/// <summary>What the game server keeps and tells, as the game hears it.</summary>
public sealed class GameServerTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void What_happened_elsewhere_is_told_until_the_game_has_taken_note()
    {
        _host.SignIn();
        GameNetwork.Current.GameServer.Tell(SignIn.Service.CurrentUser!.UserId, "currency", new JsonObject { ["amt"] = 5 });

        // The first call acknowledges nothing and the second only a foreign id, so the message
        // stays queued. Naming its own _id removes it, already in the answer to that same call.
        UserMessageObject message = Assert.Single(Save([]).updates);
        Assert.Equal(("currency", """{"amt":5}"""), (message.type, message.dataJson));
        Assert.Single(Save(["another"]).updates);
        Assert.Empty(Save([message._id]).updates);
    }

    [Fact]
    public void A_call_older_than_one_that_was_handled_is_refused()
    {
        _host.SignIn();
        Save([]);
        // Steps the session's counter back, so the next save carries a number no higher than one
        // the server has already handled.
        UserService.Instance.CurrentSession!.SequenceID--;
        Assert.Throws<HTTPRequestBadSequenceException>(() => Save([]));
    }

    [Fact]
    public void A_path_that_is_nobodys_is_refused_and_reported()
    {
        _host.SignIn();
        Assert.NotNull(Call("/email/update"));
        _host.Expect("no route for /email/upgrade");
        Assert.Throws<HTTPRequestBadRequestException>(() => Call("/email/upgrade"));

        object? Call(string path) => _host.Await(HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest(path, "POST", bodyObject: null), 0));
    }

    [Fact]
    public void An_event_comes_again_and_stays_until_its_player_has_left_it()
    {
        WriteSchedule("""
            [ { "first": "2026-01-06T09:00:00Z", "everyDays": 7, "hours": 48, "announcedHours": 12, "event": { "id": "fair", "contentInfo": { "id": "fair" } } } ]
            """);
        _host.SignIn();
        Assert.Null(Save([]).activeEvent);

        _host.Clock.Advance(TimeSpan.FromHours(13));
        EventCalendarItemData first = Save([]).activeEvent!;
        // Occurrences are numbered from 0 in the id, and the 48 hours of the schedule come back as
        // 172800 seconds.
        Assert.Equal(("fair_0", 48 * 3600), (first.contentInfo.id, first.endTimestamp - first.startTimestamp));

        // The player goes in, and comes back two weeks later to collect.
        PlayerSaveState.Instance.Root.EventSave.ContentSavedData.contentInfo.id = first.contentInfo.id;
        Save([]);
        _host.Clock.Advance(TimeSpan.FromDays(14));
        // Two periods of 7 days have passed and fair_0 is long over, yet it is still served
        // because the uploaded save names it. Once an empty EventSave is uploaded, the calendar
        // moves on to 0 + 14 / 7, which is fair_2.
        Assert.Equal(first.endTimestamp, Save([]).activeEvent!.endTimestamp);
        PlayerSaveState.Instance.Root.EventSave = new EventSaveData();
        Assert.Equal("fair_2", Save([]).activeEvent!.contentInfo.id);
    }

    [Fact]
    public void The_mail_pop_up_rests_after_a_dismissal_and_comes_so_often_at_most()
    {
        _host.SignIn();
        Assert.Equal((true, 0), MailPopUp());
        Save([], dismissed: true);
        Assert.Equal((false, 1), MailPopUp());
        _host.Clock.Advance(TimeSpan.FromDays(7));
        Assert.Equal((true, 1), MailPopUp());
        Save([], dismissed: true);
        _host.Clock.Advance(TimeSpan.FromDays(7));
        // The second dismissal reaches MaxModalShowCount, so another 7 days no longer clear the
        // pause as they did after the first.
        Assert.Equal((false, 2), MailPopUp());

        (bool, int) MailPopUp()
        {
            // The pop-up's state comes with the player data of a session, so a new sign-in is
            // needed to see what the last save changed.
            _host.SignIn();
            EmailCollectionModalSessionData data = UserService.Instance.CurrentSession!.PlayerData.EmailCollectionModalSessionData!;
            return (data.ServerReportsTimeoutCleared, data.DismissedCount);
        }
    }

    /// <summary>Puts a server with these events in the place of the game's own.</summary>
    private void WriteSchedule(string events)
    {
        // Data and content share this one folder, so the events.json written here is the content
        // the new server reads.
        string folder = Path.Combine(_host.Options.DataFolder, "server");
        Directory.CreateDirectory(folder);
        File.Copy(Path.Combine(AppContext.BaseDirectory, "content/server/build.json"), Path.Combine(folder, "build.json"));
        File.WriteAllText(Path.Combine(folder, "events.json"), events);
        var surroundings = new Platform.Surroundings
        {
            Time = _host.Clock,
            DataFolder = folder,
            ContentFolder = folder,
            Sheet = StandIns.Surroundings.Sheet,
            Report = Log.Error,
            NewId = Chance.NewId,
        };
        // Connecting at the game server's own address makes later calls reach this server. Its
        // token function returns what it is given.
        GameNetwork.Current.Internet.Connect(
            new Uri(GamePlatformSettings.Instance.GameServer), new LocalGameServer(surroundings, token => token));
    }

    private UserMessageResponseData Save(string[] acknowledged, bool dismissed = false)
    {
        var body = new Dictionary<string, object?>
        {
            ["gameState"] = PlayerSaveState.Instance.Root,
            ["updates"] = acknowledged,
            ["emailCollectionModalUpdates"] =
                new EmailCollectionModalUpdateData { HasUserDismissedModal = dismissed, RecheckInDays = dismissed ? 7 : 0, MaxModalShowCount = 2 },
        };
        return _host.Await(HTTPClient.SendRequestAsync<UserMessageResponseData>(new HTTPRequest("/user", "POST", body), 0))!;
    }
}
