using Core;
using Core.Analytics;
using Core.Auth;
using Localization;
using Platform.SignIn;

namespace Server;

// Opening the session, and opening it again when the server has forgotten it.
public partial class UserService
{
    public const string PushTokenKey = "pexil_firebase_fcm_token";


    /// <summary>The restart of the session that is under way, or the last one.</summary>
    private Task _restart = Task.CompletedTask;

    internal static string PushToken => Preferences.GetText(PushTokenKey);

    /// <summary>Opens the session; null when the server refused in a way that the player has already been shown.</summary>
    public async Task<SessionStartResponseData?> StartSession(SignInAccount account, CancellationToken cancellation)
    {
        Trace("UsSrv:StrSes");
        LoadingAnalytics.Instance.CompleteStep("auth_with_fresh_session", true);
        string? token = await GetToken(account);
        cancellation.ThrowIfCancellationRequested();

        SessionStartResponseData? response = await SendStartSessionRequest(token, "/session", UpdatePlayerSaveFormat);
        if (response is null)
        {
            Trace("UsSrv:StrSes:ReqN");
            return null;
        }
        CurrentSession = Session.From(response, PlayerIn(response));
        await PexilRemoteConfig.Instance.EmergencyConfigFetch(response.lastEmergencyRemoteConfigUpdate);
        return response;
    }

    /// <summary>Asks for a session. Its answer can be rewritten by <paramref name="preprocessJson"/> before it is read.</summary>
    public async Task<SessionStartResponseData?> SendStartSessionRequest(string? authToken, string endpoint, Func<string, string>? preprocessJson)
    {
        Trace("UsSrv:SesReq");
        var body = new Dictionary<string, object?>
        {
            ["v"] = App.Version,
            ["platform"] = "Android",
            ["lastFcmToken"] = PushToken,
            ["lastLanguage"] = Translator.CurrentLanguage,
            ["eventSegment"] = PexilRemoteConfig.Instance.EventSegment,
            ["device"] = DescribeDevice(App.Device),
        };
        var headers = new Dictionary<string, string> { ["Authorization"] = "Bearer " + authToken };
        SessionStartResponseData? response =
            await HTTPClient.SendRequestAsync<SessionStartResponseData>(new HTTPRequest(endpoint, "POST", body, headers), 3, 1000, preprocessJson);
        Trace("UsSrv:SesReq:COMP");
        return response;
    }

    /// <summary>Puts a new session in place of the open one. The player's progress stays as it is.</summary>
    public async Task<SessionStartResponseData?> RestartSession(SignInAccount account)
    {
        Trace("UsSrv:ReSes");
        string? token = await GetFreshJWT(account, forceRefresh: true);
        SessionStartResponseData? response = await SendStartSessionRequest(token, "/session/restart", null);
        if (CurrentSession is not { } session)
        {
            Trace("UsSrv:ReSes:CuSes:NL");
            throw new InvalidOperationException("RestartSession called while there was no session started in the first place!");
        }
        if (response is null)
        {
            Trace("UsSrv:ReSes:Res:NL");
            return null;
        }
        if (string.IsNullOrEmpty(response.sid)) throw Invalid("UsSrv:ReSes:Res:SI:NL", "No valid session id was found in the server response!");

        Trace("UsSrv:ReSes:NSes");
        CurrentSession = Session.From(response, session.PlayerData);
        await PexilRemoteConfig.Instance.EmergencyConfigFetch(response.lastEmergencyRemoteConfigUpdate);
        Trace("UsSrv:ReSes:COMP");
        return response;
    }

    /// <summary>
    /// Restarts the session of the signed-in account. Every call that was under way when the session ended asks for this,
    /// and so does the answer to a restart that failed: only one runs at a time.
    /// </summary>
    public Task AttemptSessionRestart() => _restart.IsCompleted ? _restart = Restart() : Task.CompletedTask;

    private async Task Restart()
    {
        Trace("UsSrv:AtSesRe");
        await RestartSession(SignIn.Service.CurrentUser ?? throw new InvalidOperationException("Nobody is signed in."));
    }

    private static async Task<string?> GetToken(SignInAccount account)
    {
        if (SignIn.Credentials.Get(CACHED_JWT) is { Length: > 0 } known && SignIn.Credentials.Get(CACHED_JWT_FIREBASE_ID) == account.UserId) return known;
        Trace("UsSrv:StrSes:GetFrJ");
        return await GetFreshJWT(account, forceRefresh: false);
    }

    private static PlayerDataObject PlayerIn(SessionStartResponseData response)
    {
        if (string.IsNullOrEmpty(response.sid)) throw Invalid("UsSrv:StrSes:ReqResSiN", "No valid session id was found in the server response!");
        PlayerDataObject player = response.player ?? throw Invalid("UsSrv:StrSes:ReqResPlaN", "Invalid player object received from server", "player");
        if (string.IsNullOrEmpty(player.uid)) throw Invalid("UsSrv:StrSes:ReqResPlaUiN", "Invalid user id received from server", "uid");
        if (!response.isNew && player.gameState is null)
            throw Invalid("UsSrv:StrSes:ReqResPlaGaStN", "Invalid player gameData received from server", "gameState");
        if (string.IsNullOrEmpty(player.name)) throw Invalid("UsSrv:StrSes:ReqResPlaNaN", "Invalid user name received from server", "name");
        return player;
    }

    private static ArgumentException Invalid(string step, string message, string? parameter = null)
    {
        Trace(step);
        return new ArgumentException(message, parameter);
    }

    private static Dictionary<string, string> DescribeDevice(DeviceProfile device) => new()
    {
        ["id"] = App.DeviceId,
        ["type"] = device.Type,
        ["platform"] = device.Platform,
        ["model"] = device.Model,
        ["name"] = device.Name,
        ["os"] = device.OperatingSystem,
        ["lang"] = device.Language,
        ["systemMemory"] = device.MemoryMegabytes.ToString(),
        ["procType"] = device.Processor,
        ["procCount"] = device.ProcessorCount.ToString(),
        ["graphicsName"] = device.GraphicsName,
        ["graphicsVersion"] = device.GraphicsVersion,
        ["graphicsMemory"] = device.GraphicsMegabytes.ToString(),
    };
}
