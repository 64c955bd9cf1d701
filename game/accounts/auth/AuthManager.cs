using Core.Analytics;
using Core.Utils;
using Platform.SignIn;
using Server;
using Services;
using UI;
using Veltrane;

namespace Core.Auth;

/// <summary>Signs the player in at every start, and hands the account to the user service, which gets the player's progress.</summary>
public partial class AuthManager
{
    /// <summary>Preference: 1 when the silent sign-in with the device's game service isn't to be tried.</summary>
    public const string SKIP_AUTO_LINKING_ON_START_KEY = "SkipGPGSLinkOnStart";

    /// <summary>Preference: 1 when the next sign-in there takes the account that owns the player's id, in place of the current one.</summary>
    public const string IGNORE_LINKING_CONFLICT = "IgnoreGPGConflictAndLoadOldAccount";

    private readonly AndroidAuthTypeHandler _androidAuthTyprHandler = new();
    private readonly IOSAuthTypeHandler _iosAuthTypeHandler = new();
    private readonly DefaultAuthTypeHandler _defaultAuthTypeHandler = new();
    private ScreenManager? _screenManager;
    private ISocial? _socialService;
    private SignInAccount? currentFirebaseUser;
    private FirebaseFrictionlessAuthClient _authClient = new();
    private AuthType _authType;
    private Action? _userAuthenticated;

    /// <summary>Raised after every sign-in, when the player's progress is there.</summary>
    public static event Action? UserAuthenticated
    {
        add => Instance._userAuthenticated += value;
        remove => Instance._userAuthenticated -= value;
    }

    public static AuthManager Instance => ProcessState.Of<AuthManager>();

    public FacebookAuthManager FacebookAuthManager { get; private set; } = new();

    /// <summary>How the player signed in last.</summary>
    public AuthType CurrentlyUsedAuthType { get; set; }

    public ProviderEntry? GetLinkToGooglePlayGames => LinkTo(ProviderIds.GooglePlayGames);

    public ProviderEntry? GetLinkToAppleGameCenter => LinkTo(ProviderIds.AppleGameCenter);

    public ProviderEntry? GetLinkToSignInWithApple => LinkTo(ProviderIds.SignInWithApple);

    public ProviderEntry? GetLinkToFacebook => LinkTo(ProviderIds.Facebook);

    /// <summary>Called whenever the main scene is composed.</summary>
    public void Initialize(ScreenManager screenManager, ISocial social) => Initialize(screenManager, social, new FirebaseFrictionlessAuthClient());

    /// <summary>Signs in. When it ends, the session is open and the player's progress is in use.</summary>
    public Task<SignInAccount> BeginAuthenticateUserAsync(CancellationToken cancellation)
    {
        LoadingAnalytics.Instance.CompleteStep("authentication_begin", true);
        return AuthenticateUserAsync(cancellation);
    }

    public async Task<SignInAccount> AuthenticateUserAsync(CancellationToken cancellation)
    {
        Trace("FIBA:AUA");
        AuthType type = _authType;
        if (type == AuthType.None) await Traced("AuTy", async () => type = await DetermineAuthType());
        Complete("auth_type_" + type);
        Trace("FIBA:TYPE-" + type);
        (SignInAccount? user, string linkedSocialId) = await SignInAs(type, cancellation);
        CurrentlyUsedAuthType = type;
        Complete("auth_task_complete");
        if (user is null)
        {
            Complete("auth_error");
            throw new AuthException("Firebase user is null after awaiting authentication");
        }
        Complete("auth_firebase_logged_in");
        // Another's login belongs to a town that was left or replaced. While it lasts, the settings offer no way back there.
        if (FacebookAuthManager.IsLoggedIn() && GetLinkToFacebook?.UserId != FacebookAuthManager.UserId) await LogoutFacebookAsync();
        await Traced("InUs", () => UserService.Instance.InitializeUser(user, cancellation));
        if (linkedSocialId.Length > 0) TellGameServerToLinkSocialAccount(type, linkedSocialId);
        await Traced("UsAu:In", async () => _userAuthenticated?.Invoke());
        Complete("main_user_auth_loading_stage");
        TraceProcess("COMP");
        return user;
    }

    /// <summary>Decides how to sign in on this device.</summary>
    public Task<AuthType> DetermineAuthType()
    {
        Trace("DAT");
        if (SignIn.Service.CurrentUser is null && FacebookAuthManager.IsLoggedIn()) return Task.FromResult(AuthType.Facebook);
        bool skipAutoLink = Preferences.GetNumber(SKIP_AUTO_LINKING_ON_START_KEY) == 1;
        return App.Device.Platform switch
        {
            "iOS" => _iosAuthTypeHandler.DetermineAuthTypeForIOS(this, _authClient, skipAutoLink),
            "Android" => _androidAuthTyprHandler.DetermineAuthTypeForAndroid(this, _authClient, skipAutoLink),
            _ => _defaultAuthTypeHandler.DetermineAuthTypeDefault(this, _authClient, skipAutoLink),
        };
    }

    public Task<SignInAccount> getAnonymousUser() => _authClient.FirebaseAuthenticator.AuthenticateUserAsync();

    /// <summary>Forces the way of every later sign-in of this run; None leaves it to <see cref="DetermineAuthType"/>.</summary>
    public void SetAuthType(AuthType authType) => _authType = authType;

    public void SetSkipSilentLoginOnStart(int skip) => Preferences.SetNumber(SKIP_AUTO_LINKING_ON_START_KEY, skip);

    public void SetLoadOldSocialAccountOnConflict(int loadOld) => Preferences.SetNumber(IGNORE_LINKING_CONFLICT, loadOld);

    public Task<bool> LogoutFacebookAsync()
    {
        SmartLogger.Log("AuMgr:LogOutFaBAsy", SmartLoggerTags.LOAD_SPIKE);
        return FacebookAuthManager.LogoutAsync();
    }

    /// <summary>Accounts are deleted by the support desk: this changes nothing.</summary>
    public Task DeleteUser() => Task.CompletedTask;

    internal static Task<SignInAccount> SignInWith(SignInCredential credential) =>
        PlatformWork.Run("sign-in: credential", () => SignIn.Service.SignInWithCredentialAsync(credential));

    internal void Initialize(ScreenManager screenManager, ISocial social, FirebaseFrictionlessAuthClient authClient)
    {
        // The last scene's still listens to the login.
        (_socialService as IService)?.Cleanup();
        (_screenManager, _socialService, _authClient) = (screenManager, social, authClient);
        social.SubscribeToUserInfoReady(UpdateServerWithFacebookName);
        FacebookAuthManager = new FacebookAuthManager();
        FacebookAuthManager.Initialize(screenManager, social as Social);
        InitializeFirebase();
        FacebookAuthManager.InitFacebook();
    }

    private static ProviderEntry? LinkTo(string providerId) =>
        SignIn.Service.CurrentUser?.Providers.Where(entry => entry.ProviderId == providerId).Select(entry => (ProviderEntry?)entry).FirstOrDefault();

    private static void Complete(string step) => LoadingAnalytics.Instance.CompleteStep(step, true);

    private static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.TEST_SIGNIN_GPGS);

    private static void TraceProcess(string step) => SmartLogger.Log("SLOG::AuMa:AuUsAs:" + step, SmartLoggerTags.AUTH_PROCESS);

    /// <summary>Lets a failure leave a trace on its way to the caller.</summary>
    private static async Task Traced(string step, Func<Task> work)
    {
        try
        {
            await work();
        }
        catch
        {
            TraceProcess(step + ":EXC");
            throw;
        }
    }

    private void InitializeFirebase()
    {
        // The service answers on its own threads, and outlives the scene.
        SignIn.Service.StateChanged -= PostStateChanged;
        SignIn.Service.StateChanged += PostStateChanged;
        AuthStateChanged();
    }

    private void PostStateChanged() => MainThread.Post(AuthStateChanged);

    private void AuthStateChanged()
    {
        SignInAccount? user = SignIn.Service.CurrentUser;
        if (user != currentFirebaseUser)
        {
            if (user is not { IsValid: true } && currentFirebaseUser != null) StaticErrorDisplay.Instance.ShowError(1001);
            currentFirebaseUser = user;
        }
        if (user != null) UserService.GetFreshJWT(user, forceRefresh: false).DoNotAwait();
    }

    private async Task<(SignInAccount? User, string LinkedSocialId)> SignInAs(AuthType type, CancellationToken cancellation)
    {
        bool loadOld = Preferences.GetNumber(IGNORE_LINKING_CONFLICT) == 1;
        switch (type)
        {
            case AuthType.None:
                return (KeepCurrentUser(), "");
            case AuthType.Anonymous:
                if (FacebookAuthManager.IsLoggedIn())
                {
                    Trace("FIBA:Anon:FcBk");
                    await LogoutFacebookAsync();
                }
                Trace("FIBA:Anonymous");
                return (await getAnonymousUser(), "");
            case AuthType.Facebook:
                if (SignIn.Service.CurrentUser is { } current)
                {
                    Trace("FIBA:FcBk:OlCr");
                    return (current, "");
                }
                Trace("FIBA:FcBk:NwCr");
                return (await SignInWith(await FacebookAuthManager.GetFacebookCredential()), "");
            case AuthType.GooglePlayGames:
                return await _androidAuthTyprHandler.AuthenticateUserAsync(this, _authClient, loadOld, cancellation);
            case AuthType.AppleGameCenter:
                return await _iosAuthTypeHandler.AuthenticateUserAsync(this, _authClient, loadOld, cancellation);
            case AuthType.SignInWithApple:
                return (await SignInWith(await SignInWithApple.SignInAndConsumeFirebaseCredential()), "");
            default:
                Trace("FIBA:GPGS:DEFAULT");
                throw new NotImplementedException(type.ToString());
        }
    }

    /// <summary>Signs in anew, in the background, to the game services that the account is linked to.</summary>
    private SignInAccount? KeepCurrentUser()
    {
        Trace("FIBA:GPGS:NONE");
        if (GetLinkToAppleGameCenter != null)
        {
            Trace("FIBA:GPGS:NONE:APPLE");
            _authClient.SignInAppleGameCenterAsync().DoNotAwait();
        }
        if (GetLinkToGooglePlayGames != null)
        {
            Trace("FIBA:GPGS:NONE:GPGS");
            _authClient.SignInGooglePlayGamesAsync().DoNotAwait();
        }
        Trace("FIBA:GPGS:NONE:CURRUSR");
        return SignIn.Service.CurrentUser;
    }
}
