using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The game server inside the program: the only place where the player's progress is kept. It speaks HTTP without a port,
/// handles calls one after another, and takes the progress as plain JSON, so that it never loses what a newer game adds.
/// </summary>
public sealed class LocalGameServer : HttpMessageHandler
{
    private readonly string _playerFolder;
    private readonly TimeProvider _time;
    private readonly Func<string, string?> _accountOf;
    private readonly Action<string> _report;
    private readonly JsonNode _build;
    private readonly EventSchedule _events;
    private readonly Dictionary<string, GameSession> _sessions = [];
    private readonly Dictionary<string, Player> _players = [];
    private readonly Lock _turn = new();

    /// <param name="contentFolder">Where the server's own answers are written: the current build, the events.</param>
    /// <param name="dataFolder">Where the players are kept. One program at a time may use it.</param>
    /// <param name="time">The server's clock.</param>
    /// <param name="accountOf">Asks the sign-in service whose token this is.</param>
    /// <param name="report">Hears of damaged files.</param>
    public LocalGameServer(string contentFolder, string dataFolder, TimeProvider time, Func<string, string?> accountOf, Action<string> report)
    {
        _playerFolder = Path.Combine(dataFolder, "players");
        (_time, _accountOf, _report) = (time, accountOf, report);
        _build = ServerJson.ReadFile(Path.Combine(contentFolder, "build.json"))!;
        _events = EventSchedule.Read(Path.Combine(contentFolder, "events.json"));
    }

    public ServerFaults Faults { get; } = new();

    private DateTimeOffset Now => _time.GetUtcNow();

    /// <summary>Forgets all sessions, as a server does that was started anew.</summary>
    public void EndSessions()
    {
        lock (_turn) _sessions.Clear();
    }

    /// <summary>Lets the game know, with the next answer, what happened to the player elsewhere.</summary>
    /// <param name="account">The player's account with the sign-in service.</param>
    /// <param name="type">Which record the data is.</param>
    /// <param name="data">The record.</param>
    public void Tell(string account, string type, JsonObject data)
    {
        lock (_turn)
        {
            Player player = PlayerOf(account);
            player.Messages.Add(new JsonObject { ["_id"] = Guid.NewGuid().ToString("N"), ["type"] = type, ["dataJson"] = data.ToJsonString() });
            player.Save();
        }
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        ServerFault fault = Faults.Take(request.RequestUri!.AbsolutePath) ?? new ServerFault();
        await Task.Delay(fault.Delay, _time, cancellation).ConfigureAwait(false);
        if (fault.LosesCall) throw new HttpRequestException("The connection was lost.");
        if (fault.Status is { } status) return new HttpResponseMessage(status);

        (HttpStatusCode code, JsonObject answer) = await Answer(request, fault.ErrorCode, cancellation).ConfigureAwait(false);
        byte[] text = Encoding.UTF8.GetBytes(fault.Text ?? answer.ToJsonString());
        return new HttpResponseMessage(code)
        {
            Content = fault.CutsAnswer ? new StreamContent(new BrokenStream(text[..(text.Length / 2)])) : new ByteArrayContent(text),
        };
    }

    private async Task<(HttpStatusCode, JsonObject)> Answer(HttpRequestMessage request, int errorCode, CancellationToken cancellation)
    {
        GameSession? session = null;
        try
        {
            if (errorCode != 0) throw new ServerRefusal(errorCode, "As it was told to.");
            ServerCall call = await ServerCall.Read(request, cancellation).ConfigureAwait(false);
            lock (_turn) return (HttpStatusCode.OK, Envelope(Handle(call, ref session), session));
        }
        catch (ServerRefusal refusal)
        {
            return Refuse(refusal.Code, refusal.Message, session);
        }
        catch (Exception mistake) when (mistake is InvalidOperationException or FormatException)
        {
            return Refuse(ServerRefusal.BadRequest, "The body isn't as it should be: " + mistake.Message, session);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _report("The game server can't reach its files: " + failure.Message);
            return (HttpStatusCode.InsufficientStorage, Envelope([], session));
        }
    }

    private (HttpStatusCode, JsonObject) Refuse(int code, string message, GameSession? session) =>
        (HttpStatusCode.BadRequest, Envelope(new JsonObject { ["error"] = new JsonObject { ["code"] = code, ["message"] = message } }, session));

    private JsonObject Envelope(JsonObject answer, GameSession? session)
    {
        answer["ts"] = Now.UtcDateTime.ToString("O");
        foreach (string counter in GameSession.Counters) answer[counter] = session?.Last(counter) ?? 0;
        answer["build"] = _build.DeepClone();
        return answer;
    }

    private JsonObject Handle(ServerCall call, ref GameSession? session)
    {
        if (call.Endpoint is "/session" or "/session/restart") return StartSession(call, out session);
        if (!string.IsNullOrEmpty(call.SessionId))
        {
            session = _sessions.GetValueOrDefault(call.SessionId) ?? throw new ServerRefusal(ServerRefusal.SessionExpired, "The session has ended.");
            session.CountIn(call.Body);
        }
        // Calls of features that the server doesn't know yet get the bare envelope.
        return call.Endpoint == "/user" ? Save(call, session) : [];
    }

    private JsonObject StartSession(ServerCall call, out GameSession session)
    {
        string account = _accountOf(call.Token ?? "") ?? throw new ServerRefusal(ServerRefusal.InvalidUser, "Nobody has this token.");
        Player player = PlayerOf(account);
        // The player has gone on from here: what an older session still sends may no longer change anything.
        foreach (GameSession old in _sessions.Values.Where(old => old.Player == player).ToList()) _sessions.Remove(old.Id);
        session = new GameSession(player, call.Text("eventSegment"));
        _sessions.Add(session.Id, session);

        var answer = new JsonObject
        {
            ["sid"] = session.Id,
            ["isNew"] = player.Progress is null,
            ["player"] = player.Describe(Now),
            ["lastEmergencyRemoteConfigUpdate"] = 0,
        };
        AddNews(answer, session);
        return answer;
    }

    private JsonObject Save(ServerCall call, GameSession? session)
    {
        if (session is null) throw new ServerRefusal(ServerRefusal.SessionExpired, "There is no session.");
        Player player = session.Player;
        if (call.UserId != player.Id) throw new ServerRefusal(ServerRefusal.InvalidUser, "The session belongs to another player.");
        player.Take(call.Body, Now);
        var answer = new JsonObject { ["accountFlags"] = 0 };
        AddNews(answer, session);
        player.Save();
        return answer;
    }

    private void AddNews(JsonObject answer, GameSession session)
    {
        answer["updates"] = session.Player.Messages.DeepClone();
        if (ActiveEvent(session.Player) is not { } active) return;
        active["segmentName"] = session.EventSegment;
        answer["activeEvent"] = active;
    }

    /// <summary>An event that has ended stays until the player has collected what it pays, and left it.</summary>
    private JsonObject? ActiveEvent(Player player)
    {
        if (player.ActiveEvent is not { } told || !EventSchedule.HasEnded(told, Now) || !player.IsIn(told)) player.ActiveEvent = _events.At(Now);
        return player.ActiveEvent?.DeepClone().AsObject();
    }

    private Player PlayerOf(string account)
    {
        if (!_players.TryGetValue(account, out Player? player)) _players[account] = player = Player.Of(account, _playerFolder, Now, _report);
        return player;
    }
}
