/*
 * Starts the Facebook service, logs the player in and out, and turns a login into a credential for
 * the sign-in service. InitFacebook starts the service or, when it runs already, just activates
 * the app. Login needs a started service; it stores its callback, and AskForLogin ends in
 * HandleLimitedLoginResult, which takes the callback out and calls it. Callbacks, event handlers
 * and credentials sit in one State from ProcessState, which static and instance members share.
 */
using Core.Analytics;
using Core.Utils;
using Platform.SignIn;
using Platform.Social;

namespace Core.Auth;

/// <summary>The player's login at Facebook, and the credential for the sign-in service that it gives.</summary>
public partial class FacebookAuthManager
{
    public const string FriendsPermission = "user_friends";

    private const string NonceKey = "CurrentNonce", AdConsentKey = "FacebookAdConsent";

    private static readonly string[] Permissions = ["public_profile", FriendsPermission, "email"];

    /// <summary>A link begins, a link has succeeded, or the player has logged out.</summary>
    public static event Action? FacebookLoginChange
    {
        add => Shared.LoginChange += value;
        remove => Shared.LoginChange -= value;
    }

    public static event Action? FacebookInitialized
    {
        add => Shared.Initialized += value;
        remove => Shared.Initialized -= value;
    }

    public static bool IsInitialized => Facebook.IsInitialized;

    public static string UserId => GetUserId();

    /// <summary>
    /// A missing token or list gives null, and null == true is false.
    /// </summary>
    public static bool HasUserFriendsPermission => Facebook.AccessToken?.Permissions?.Contains(FriendsPermission) == true;

    public bool IsLoggedInToFacebook => IsLoggedIn();

    private static IFacebook Facebook => SocialServices.Facebook;

    private static State Shared => ProcessState.Of<State>();

    public static bool IsLoggedIn() => Facebook.IsLoggedIn;

    /// <summary>Empty without a login.</summary>
    public static string GetUserId() => Facebook.AccessToken?.UserId ?? Facebook.Profile?.UserId ?? "";

    public static void InitFacebook()
    {
        if (GoogleTestLab.IsInTestLab) return;
        Trace(IsInitialized ? "Act" : "In");
        if (IsInitialized) ActivateApp();
        else InitializeService().DoNotAwait();
    }

    public static void InitCallback()
    {
        Trace("Init:CB");
        // The end of InitializeAsync alone isn't taken as success: only a service that says it is
        // ready gets activated. Listeners of FacebookInitialized come after that, so they meet an
        // active app.
        if (IsInitialized)
        {
            ActivateApp();
            Shared.Initialized?.Invoke();
        }
        else
        {
            Trace("!init2");
        }
        Trace("Init:CB:COMP");
    }

    public static void ActivateApp() => Facebook.ActivateApp();

    /// <summary>The callback hears whether it went well, and why not. One login at a time.</summary>
    public static void Login(Action<bool, string?> callback)
    {
        if (!IsInitialized)
        {
            Trace("!init1");
            // Answers before Login returns, and leaves a callback that is already waiting in its
            // place.
            callback(false, "[Facebook] SDK Not initialized");
            return;
        }
        // There is one slot, so a Login begun before the last one has answered would put its
        // callback in place of the other.
        Shared.LoginCallback = callback;
        AskForLogin().DoNotAwait();
    }

    public static void HandleLimitedLoginResult(LoginResult result)
    {
        // Emptied before the call, so that the callback can begin a new Login without having its
        // own entry wiped afterwards.
        Action<bool, string?>? callback = Shared.LoginCallback;
        Shared.LoginCallback = null;
        bool succeeded = !result.Cancelled && string.IsNullOrEmpty(result.Error);
        // The cached credential belongs to the login before; the next GetFacebookCredential builds
        // a new one.
        if (succeeded) Shared.CachedCredential = null;
        Trace(succeeded ? "Log" : result.Cancelled ? "Log:UsrCanc" : "Log:Fail");
        // Three endings can be told apart: (true, null) for success, (false, null) when the player
        // cancelled, and (false, error) for a failure.
        callback?.Invoke(succeeded, succeeded || result.Cancelled ? null : result.Error);
    }

    public static async Task<bool> LogoutAsync()
    {
        Trace("Log:Out");
        Facebook.LogOut();
        while (IsLoggedIn()) await Task.Yield();
        // Raised after the loop has seen IsLoggedIn turn false, so listeners that ask find nobody
        // logged in.
        Shared.LoginChange?.Invoke();
        return true;
    }

    public static void SaveCurrentNonce(string nonce) => Preferences.SetText(NonceKey, nonce);

    public static string GetCurrentNonce() => Preferences.GetText(NonceKey);

    public static void SetAdvertiserTrackingEnabled(bool enabled)
    {
        // Unlike TellAdConsent, this also stores the choice, which LogInLimited reads at the next
        // login.
        Facebook.AdvertiserTrackingEnabled = enabled;
        Preferences.SetNumber(AdConsentKey, enabled ? 1 : 0);
    }

    public static bool GetAdvertiserTrackingEnabled() => Preferences.GetNumber(AdConsentKey, 1) == 1;

    /// <summary>Passes the player's choice about ad tracking on, once there is somebody to hear it.</summary>
    public static void TellAdConsent(bool consent)
    {
        if (IsInitialized) Facebook.AdvertiserTrackingEnabled = consent;
    }

    /// <summary>The same one until the next login.</summary>
    public static Task<SignInCredential> GetFacebookCredential()
    {
        // Away from Android, a missing token is taken for a limited login, whose credential
        // carries the user id and the nonce that LogInLimited stored. On Android a missing token
        // leads to the exception below, unless a credential is cached.
        bool isLimited = Facebook.AccessToken is null && App.Device.Platform != "Android";
        // The digit shows which way is taken: 0 for the cached credential, 1 for the access token,
        // 2 for the limited login.
        Debug.Log("[FaBk] Get:Cr:FB:Cr" + (Shared.CachedCredential != null ? 0 : isLimited ? 2 : 1));
        return Task.FromResult(Shared.CachedCredential ??= isLimited
            ? new SignInCredential(ProviderIds.Facebook, GetUserId()) { RawNonce = GetCurrentNonce() }
            : new SignInCredential(ProviderIds.Facebook, Facebook.AccessToken?.UserId ?? throw new AuthException("Nobody is logged in at Facebook.")));
    }

    /// <summary>Makes sure that the player is logged in. The text is the id there, or what went wrong.</summary>
    public async Task<(bool Ok, string Text)> SignInFacebookAsync()
    {
        if (IsLoggedIn()) return (true, GetUserId());
        // SetResult throws when called twice, so this relies on Login calling back just once.
        var answer = new TaskCompletionSource<(bool, string?)>();
        Login((ok, error) => answer.SetResult((ok, error)));
        (bool succeeded, string? failure) = await answer.Task;
        // A cancelled login has no text, so it isn't logged as an error and comes back as false
        // with an empty text.
        if (!string.IsNullOrEmpty(failure)) Debug.LogError("Failed to sign in to facebook - " + failure);
        return (succeeded, succeeded ? GetUserId() : failure ?? "");
    }

    private static void Trace(string step) => SmartLogger.Log("[FaBk] " + step, SmartLoggerTags.LOAD_SPIKE);

    private static async Task InitializeService()
    {
        await Facebook.InitializeAsync();
        FacebookAppEvents.Service.Initialize();
        InitCallback();
    }

    private static async Task AskForLogin()
    {
        LoginResult result;
        try
        {
            result = await (App.Device.Platform == "iOS" ? LogInLimited() : Facebook.LogInAsync(Permissions));
        }
        catch (IOException failure)
        {
            // Made into an ordinary failed result, so that the waiting callback is still called
            // and SignInFacebookAsync doesn't hang.
            result = new LoginResult(Error: failure.Message);
        }
        HandleLimitedLoginResult(result);
    }

    private static Task<LoginResult> LogInLimited()
    {
        // Facebook gets only the hash, while the nonce itself is stored for GetFacebookCredential,
        // which hands it to the sign-in service. The two must come from the same login, so the
        // nonce is saved before the request starts.
        string nonce = Chance.NewId().ToString("N");
        SaveCurrentNonce(nonce);
        return Facebook.LogInLimitedAsync(GetAdvertiserTrackingEnabled(), Permissions, HashingHelper.CreateSHA256Hash(nonce));
    }

    private sealed class State
    {
        public Action? LoginChange, Initialized;
        public Action<bool, string?>? LoginCallback;
        /// <summary>
        /// The first is built here from the login and dropped at the next one; the second comes
        /// from UpdateCredential and outlives a login.
        /// </summary>
        public SignInCredential? CachedCredential, UpdatedCredential;
    }
}
