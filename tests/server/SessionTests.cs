/*
 * Signs players in and talks to the game server, checking what the client keeps of a session, a
 * token, a running event and a login streak. Some tests use the server that GameHost brings,
 * others put a ServerDouble in its place to choose the answers. SignInTo installs such a double
 * and hands back the sign-in as a delegate, so that a test can prepare state first and run it more
 * than once. The results are read from singletons such as UserService.Instance, so each test case
 * gets a GameHost of its own, disposed afterwards.
 */
using Core.Analytics;
using Core.Auth;
using Server;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Server;

public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// A whole answer for a new player: with isNew set it needs no gameState. The two sequence
    /// numbers differ, so that mixing them up would show.
    /// </summary>
    private const string NewPlayer = """{ "sid": "s", "isNew": true, "seq": 4, "topic_seq": 7, "player": { "uid": "u123456", "name": "Ann" } }""";

    private readonly GameHost _host = new();

    private static UserService Service => UserService.Instance;

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Each row leaves out one thing the client needs, and the message tells which. Where it ends
    /// in "(Parameter '…')", ArgumentException has added the parameter's name itself.
    /// </summary>
    [Theory]
    [InlineData("""{ "player": { "uid": "u", "name": "Ann" }, "isNew": true }""", "No valid session id was found in the server response!")]
    [InlineData("""{ "sid": "s", "isNew": true }""", "Invalid player object received from server (Parameter 'player')")]
    [InlineData("""{ "sid": "s", "isNew": true, "player": { "name": "Ann" } }""", "Invalid user id received from server (Parameter 'uid')")]
    [InlineData("""{ "sid": "s", "player": { "uid": "u", "name": "Ann" } }""", "Invalid player gameData received from server (Parameter 'gameState')")]
    [InlineData("""{ "sid": "s", "isNew": true, "player": { "uid": "u" } }""", "Invalid user name received from server (Parameter 'name')")]
    public void A_session_without_all_it_needs_is_none(string answer, string message)
    {
        // Kept to show that a refused sign-in leaves the save root that was there before.
        PlayerSaveRoot before = PlayerSaveState.Instance.Root;
        SignInTo(answer, out Func<Task> signIn);
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => _host.Await(signIn())).Message);
        Assert.Equal((false, false, before), (Service.SessionEstablished, PlayerSaveState.Instance.Initialized, PlayerSaveState.Instance.Root));
    }

    [Fact]
    public void A_new_player_is_reported_once()
    {
        var sink = new Sink();
        // Set before the first sign-in, or the install event would miss the sink.
        ProcessState.Set(new AnalyticsMediator(() => [sink]));
        SignInTo(NewPlayer, out Func<Task> signIn);
        _host.Await(signIn());
        _host.Await(signIn());
        Assert.Single(sink.Events, "client_app_install");
        Assert.Equal("u123456", UserService.GetLastKnownUserId());
        Assert.Equal((4, 7), (Service.CurrentSession!.SequenceID, Service.CurrentSession.TopicSequenceID));
    }

    /// <summary>
    /// Three sign-ins make exactly three calls. The first sends the account's own token, the second
    /// the "kept" one put into the cache, and the third the own one again, because the cached
    /// account id no longer matches.
    /// </summary>
    [Fact]
    public void The_token_of_the_last_start_serves_again_unless_it_is_another_accounts()
    {
        ServerDouble server = SignInTo(NewPlayer, out Func<Task> signIn);
        _host.Await(signIn());
        string? own = SignIn.Credentials.Get(UserService.CACHED_JWT);
        SignIn.Credentials.Set(UserService.CACHED_JWT, "kept");
        _host.Await(signIn());
        SignIn.Credentials.Set(UserService.CACHED_JWT_FIREBASE_ID, "another");
        _host.Await(signIn());
        Assert.Equal(["Bearer " + own, "Bearer kept", "Bearer " + own], server.Calls.Select(call => call.Message.Headers.GetValues("Authorization").Single()));
    }

    [Fact]
    public void When_the_server_forgets_the_session_all_calls_together_ask_for_one_new()
    {
        _host.SignIn();
        string old = Service.CurrentSession!.SessionID;
        PlayerDataObject player = Service.CurrentSession.PlayerData;
        GameNetwork.Current.GameServer.EndSessions();

        // All three are started before any is awaited, so that they meet the ended session
        // together. Each gives null instead of being repeated in the new session; only the later
        // Ask gets an answer.
        Task<ServerResponseDataObject?>[] calls = [Ask(), Ask(), Ask()];
        Assert.All(calls, call => Assert.Null(_host.Await(call)));
        Assert.True(_host.RunUntil(() => Service.CurrentSession.SessionID != old));
        Assert.Same(player, Service.CurrentSession.PlayerData);
        Assert.NotNull(_host.Await(Ask()));

        // A server that refuses the new session as well isn't asked again and again.
        var server = new ServerDouble { Answer = _ => (400, """{ "error": { "code": 1004 } }""") };
        // The double gives the same error to /session/restart too. Ten more seconds leave time for
        // a second restart, which must not come.
        Assert.Null(_host.Await(Ask()));
        _host.Run(seconds: 10);
        Assert.Single(server.Calls, call => call.Message.RequestUri!.AbsolutePath == "/session/restart");
    }

    /// <summary>
    /// The answer to a save carries the active event. One of the segment "theirs" leaves the
    /// running fair alone, while an answer without any active event ends it.
    /// </summary>
    [Theory]
    [InlineData("", "market")]
    [InlineData("theirs", "fair")]
    [InlineData(null, null)]
    public void Nobody_is_taken_out_of_a_running_event_by_that_of_another_segment(string? segment, string? expected)
    {
        _host.SignIn();
        Game game = _host.NewGame(Village.Data).Play(Village.Main);
        PlayerSaveState.Instance.Initialized = true;
        // Gives the service this game's container, through which the answer to the save reaches
        // this game's calendar.
        Service.Initialize(game.Container);
        game.Calendar.SetCalendarItem(Village.Fair());
        _host.Step();
        // Installed only after signing in, which needs the answers of a real session. In the text
        // below only triple braces are filled in; single ones are JSON.
        _ = new ServerDouble
        {
            Answer = _ => (200, segment is null
                ? """{ "updates": [] }"""
                : $$$"""{ "updates": [], "activeEvent": { "id": "market", "endTimestamp": 9999999999, "segmentName": "{{{segment}}}", "contentInfo": { "id": "market", "contentDataId": "ev01" } } }"""),
        };

        Assert.True(_host.Await(Service.SaveUserToServer()));
        Assert.Equal(expected, game.Calendar.CurrentEventCalendarItem?.ContentInfo.id);
    }

    /// <summary>
    /// An account 7 days old still counts as new and has its own event names; at 8 days the general
    /// ones apply. Those name the highest step reached: 8 days in a row give 7plus, and 89 still
    /// give 60plus.
    /// </summary>
    [Theory]
    [InlineData(7, 1, null)]
    [InlineData(7, 2, "new_player_7d_login_streak_2")]
    [InlineData(8, 2, null)]
    [InlineData(8, 7, "login_streak_7")]
    [InlineData(8, 8, "login_streak_7plus")]
    [InlineData(8, 14, "login_streak_14plus")]
    [InlineData(8, 89, "login_streak_60plus")]
    [InlineData(8, 180, "login_streak_180plus")]
    public void Coming_back_day_by_day_is_reported(int daysSinceCreated, int days, string? expected)
    {
        _host.SignIn();
        var sink = new Sink();
        // Set after signing in, so that the sink hears only the streak. SingleOrDefault below also
        // fails if two events come.
        ProcessState.Set(new AnalyticsMediator(() => [sink]));
        Service.CurrentSession!.PlayerData.daysSinceAccountCreated = daysSinceCreated;
        Service.CurrentSession.PlayerData.userStreakData = new UserStreakData { firstStreakUpdateToday = true, daysInCurrentStreak = days };
        Service.ProcessUserStreakAnalytics();
        Assert.Equal(expected, sink.Events.SingleOrDefault());
    }

    private static Task<ServerResponseDataObject?> Ask() =>
        HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/email/update", "GET", bodyObject: null), 3);

    /// <summary>
    /// The double is in place before the caller can run the delegate, as it is made on return.
    /// </summary>
    private ServerDouble SignInTo(string answer, out Func<Task> signIn)
    {
        LoadingAnalytics.Instance.StartFirstStep("Test");
        signIn = () => AuthManager.Instance.BeginAuthenticateUserAsync(CancellationToken.None);
        return new ServerDouble { Answer = _ => (200, answer) };
    }

    private sealed class Sink : AnalyticsPlatform
    {
        public List<string> Events { get; } = [];

        public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters) => Events.Add(eventName);
    }
}
