using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Platform.SignIn;

namespace Platform.GameServer;

/// <summary>
/// The game server inside the program: the only place where the player's progress is kept. It speaks HTTP without a port,
/// handles calls one after another, and takes the progress as plain JSON, so that it never loses what a newer game adds.
/// </summary>
public sealed class LocalGameServer : HttpMessageHandler
{
    private readonly ServerState _state;
    private readonly Routes _routes = new();
    private readonly JsonNode _build;
    private readonly Lock _turn = new();

    /// <param name="surroundings">Where its own answers are authored, and where the players are kept.</param>
    /// <param name="accountOf">Asks the sign-in service whose token this is.</param>
    public LocalGameServer(Surroundings surroundings, Func<string, string?> accountOf)
    {
        _state = new ServerState(surroundings, accountOf);
        _build = _state.Content("build.json")!;
        foreach (ServerFeature feature in _state.Features) feature.AddRoutes(_routes);
    }

    public ServerFaults Faults { get; } = new();

    /// <summary>Says what the game can load. Without it, all that has a save's outline is taken for one.</summary>
    public ISaveCheck SaveCheck { init => _state.SaveCheck = value; }

    /// <summary>Asks the sign-in service for an account's links, which are kept with its player.</summary>
    public Func<string, IReadOnlyList<ProviderEntry>> LinksOf { init => _state.LinksOf = value; }

    /// <summary>Asks the sign-in service which account this one elsewhere opens.</summary>
    public Func<ProviderEntry, string?> AccountOpenedBy { init => _state.AccountOpenedBy = value; }

    /// <summary>Forgets all sessions, as a server does that was started anew.</summary>
    public void EndSessions()
    {
        lock (_turn) _state.Sessions.Clear();
    }

    /// <summary>Lets the game know, with the next answer, what happened to the player elsewhere.</summary>
    /// <param name="account">The player's account with the sign-in service.</param>
    /// <param name="type">Which record the data is.</param>
    /// <param name="data">The record.</param>
    public void Tell(string account, string type, JsonObject data)
    {
        lock (_turn)
        {
            Player player = _state.PlayerOf(account);
            _state.Feature<MessagesFeature>().Tell(player, type, data);
            player.Save();
        }
    }

    /// <summary>Announces another build of the content with every answer from now on.</summary>
    /// <param name="updatePolicy">When the game is to load it.</param>
    public void AnnounceBuild(int updatePolicy)
    {
        lock (_turn) (_build["assetVersion"], _build["contentUpdatePolicy"]) = ($"{_build["assetVersion"]}+", updatePolicy);
    }

    /// <summary>Tells of the timed event with these members changed, in place of the last such change.</summary>
    public void AmendEvent(JsonObject members)
    {
        lock (_turn) _state.Feature<EventsFeature>().Amendment = members;
    }

    /// <summary>Does what the visit of a page does. Gives the name of the page to show, if that isn't the address's own.</summary>
    public string? Visit(Uri address)
    {
        lock (_turn) return _routes.Visit(address);
    }

    /// <summary>Whether the player has had what the page at the address has for everybody once.</summary>
    public bool IsDone(Uri address)
    {
        lock (_turn) return _routes.IsDone(address);
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        ServerFault fault = Faults.Take(request.RequestUri!.AbsolutePath) ?? new ServerFault();
        await Task.Delay(fault.Delay, _state.Surroundings.Time, cancellation).ConfigureAwait(false);
        if (fault.LosesCall) throw new HttpRequestException("The connection was lost.");
        if (fault.Status is { } status) return new HttpResponseMessage(status) { Content = new StringContent(fault.Text ?? "") };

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
            _state.Surroundings.Report("The game server can't reach its files: " + failure.Message);
            return (HttpStatusCode.InsufficientStorage, Envelope([], session));
        }
    }

    private (HttpStatusCode, JsonObject) Refuse(int code, string message, GameSession? session) =>
        (HttpStatusCode.BadRequest, Envelope(new JsonObject { ["error"] = new JsonObject { ["code"] = code, ["message"] = message } }, session));

    private JsonObject Envelope(JsonObject answer, GameSession? session)
    {
        answer["ts"] = _state.Now.UtcDateTime.ToString("O");
        foreach (string counter in GameSession.Counters) answer[counter] = session?.Last(counter) ?? 0;
        answer["build"] = _build.DeepClone();
        return answer;
    }

    private JsonObject Handle(ServerCall call, ref GameSession? session)
    {
        if (!string.IsNullOrEmpty(call.SessionId) && !SessionFeature.StartPaths.Contains(call.Endpoint))
        {
            session = _state.Sessions.GetValueOrDefault(call.SessionId) ?? throw new ServerRefusal(ServerRefusal.SessionExpired, "The session has ended.");
            session.CountIn(call.Body);
        }
        if (_routes.Answer(call with { Session = session }) is { } answer) return answer;
        _state.Surroundings.Report($"The game server has no route for {call.Endpoint}");
        throw new ServerRefusal(ServerRefusal.BadRequest, "There is no such path.");
    }
}
