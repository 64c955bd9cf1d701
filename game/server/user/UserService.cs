using Core.Analytics;
using Core.Auth;
using Core.Utils;
using Features.GamePass;
using Platform.SignIn;
using Veltrane;

namespace Server;

/// <summary>
/// The player's identity on the game server: opens the session, puts the server's copy of the progress in use,
/// and sends it back with every save.
/// </summary>
public partial class UserService
{
    public const string CACHED_JWT = "AuthJWT";
    public const string CACHED_JWT_FIREBASE_ID = "AuthFirebaseID";
    public const string LAST_KNOWN_USER_ID = "LastKnownUserID";

    private DependencyContainer _dependencyContainer = new();

    public static UserService Instance => ProcessState.Of<UserService>();

    public UserSaver UserSaver { get; private set; } = new(new DependencyContainer());

    /// <summary>When the progress last reached the server, in milliseconds since 1970.</summary>
    public long LastSaveAtMS { get; private set; } = TimerUtil.NowMs;

    public Session? CurrentSession { get; private set; }

    public bool SessionEstablished => CurrentSession != null;

    /// <summary>The id by which the server last knew this player; empty before the first session.</summary>
    public static string GetLastKnownUserId() => Preferences.GetText(LAST_KNOWN_USER_ID);

    /// <summary>Gets a token from the sign-in service and keeps it for the next start.</summary>
    public static async Task<string?> GetFreshJWT(SignInAccount account, bool forceRefresh)
    {
        Trace("UsSrv:GeFrJ");
        string? token = await PlatformWork.Run("sign-in: token", () => account.GetTokenAsync(forceRefresh));
        if (string.IsNullOrEmpty(token))
        {
            Trace("UsSrv:GeFrJ:FAI");
            Debug.LogError("Failed to get a JWT!");
            return null;
        }
        SignIn.Credentials.Set(CACHED_JWT, token);
        SignIn.Credentials.Set(CACHED_JWT_FIREBASE_ID, account.UserId);
        SignIn.Credentials.Save();
        Trace("UsSrv:GeFrJ:COMP");
        return token;
    }

    /// <summary>Takes the model's services, which are new at each start of the main scene.</summary>
    public void Initialize(DependencyContainer container)
    {
        _dependencyContainer = container;
        UserSaver = new UserSaver(container);
    }

    /// <summary>The player's id in the current session; empty without one.</summary>
    public string GetUserId() => CurrentSession?.PlayerData.uid ?? "";

    /// <summary>The same as it may stand in an address.</summary>
    public string GetEscapedUserId() => Uri.EscapeDataString(GetUserId());

    /// <summary>Opens a session for the account that was just signed in, and puts the player's own progress in use.</summary>
    public async Task InitializeUser(SignInAccount account, CancellationToken cancellation)
    {
        Trace("UsrSrv:InUs");
        SessionStartResponseData? response = await StartSession(account, cancellation);
        cancellation.ThrowIfCancellationRequested();
        if (response?.player is not { } player)
        {
            Trace("UsrSrv:InUs:UsSes:NL");
            return;
        }

        AppsFlyerComponent.HandleAppsflyerInitAfterUserInit(player.uid);
        Preferences.SetText(LAST_KNOWN_USER_ID, player.uid);
        LoadingAnalytics.Instance.CompleteStep("authenticate_user", true);
        // Nothing may wait in between: a save of the tree from before would overwrite the player's.
        Install(player);
        PlayerSaveState.Instance.Initialized = true;
        UserMessageProcessor.Instance.ForgetServerMessages();
        TakeNews(response);
        SaveNotices.NoteSession(response, player.uid);
        LoadingAnalytics.Instance.CompleteStep("initialize_user_session", true);
        TellWhoPlays(account.UserId, player.uid);
        AnalyticsSaveData.Instance!.IncrementAccountSessionID();
        SendNewUserAnalytics(response, player.uid);
    }

    /// <summary>Asks how the player's friends do.</summary>
    public async Task<LeaderboardServerResponse?> RequestLeaderboard(string[] facebookIds)
    {
        Trace("UsrSrv:ReqLBL");
        var request = new HTTPRequest("/leaderboard", "POST", new Dictionary<string, object?> { ["facebookIds"] = facebookIds });
        LeaderboardServerResponse? response = await HTTPClient.SendRequestAsync<LeaderboardServerResponse>(request, 3);
        Trace("UsrSrv:ReqLBL:COMP");
        return response;
    }

    /// <summary>The groups of players that events are made for; null when the server can't be asked.</summary>
    public async Task<EventSegmentsServerResponse?> RequestEventSegmentNames()
    {
        try
        {
            var request = new HTTPRequest("/eventPushNotifications/getEventSegments", "GET", bodyObject: null);
            return await HTTPClient.SendRequestAsync<EventSegmentsServerResponse>(request, 3);
        }
        catch (Exception exception)
        {
            Debug.LogError($"Trouble getting eventSegmentNames: {exception}");
            return null;
        }
    }

    private static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.LOAD_SPIKE);

    private static void Install(PlayerDataObject player)
    {
        PlayerSaveState state = PlayerSaveState.Instance;
        if (player.gameState != null) state.Root = player.gameState;
        // Its claimed prizes were paid to the town that it belongs to.
        if (!SavedTown.IsLast(player.uid, state.Root)) GamePassSaveService.DeleteBackup();
        state.TimeTakenBack = SavedTimes.TakeUp(state.Root);
        // In the tree that stays: the server's own may hold what was true at the last upload.
        state.Root.PreviousClientVersion = App.Version;
        if (player.customNameSettings is { } names) state.Root.SharedSave.NameChangeRevoked = names.preventNameChanges == "True";
    }

    private void TakeNews(SessionStartResponseData response)
    {
        if (response.updates != null)
        {
            Trace("UsrSrv:InUs:UsSesPla:Upd:NoNL");
            UserMessageProcessor.Instance.EnqueueUserMessages(response.updates);
        }
        if (response.activeEvent != null)
        {
            Trace("UsrSrv:InUs:UsSesPla:ActEv:NoNL");
            _dependencyContainer.Resolve<IEventCalendar>().SetCalendarItem(response.activeEvent);
        }
    }
}
