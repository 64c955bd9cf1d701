/*
 * Signs the player in with Google Play Games and fetches the server code that becomes a
 * credential. SignInGooglePlayGamesAsync looks for an existing sign-in, tries a lifecycle sync,
 * looks again, and only then asks the service to sign in; the variant with a timeout wraps it. A
 * sign-in made here sets playGamesAuthCodeAvailable, which the next GetGooglePlayCredential uses
 * up. Away from Android the sign-in fails at once.
 */
using Core.Analytics;
using Platform.SignIn;
using Platform.Social;
using Services;

namespace Core.Auth;

/// <summary>Signs the player in with the device's own game service, without asking where it can.</summary>
public class FirebaseFrictionlessAuthClient
{
    /// <summary>
    /// Giving up takes both the 45 seconds of Patience and this much game time. If 45 seconds pass
    /// while the game clock moves by 4, the sign-in is awaited to its end; if it moves by 12, the
    /// player goes on without it, unless a sheet is up.
    /// </summary>
    private const float LeastGameSecondsToGiveUp = 10;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(45), SyncPatience = TimeSpan.FromSeconds(1);

    /// <summary>This client has just signed the player in, so the service has a fresh code.</summary>
    private bool playGamesAuthCodeAvailable;
    private IFirebaseAuthenticator? _firebaseAuthenticator;

    public SignInAccount? User => SignIn.Service.CurrentUser;

    public IFirebaseAuthenticator FirebaseAuthenticator
    {
        // Built at the first read, so an authenticator set before that is used instead of the
        // anonymous one.
        get => _firebaseAuthenticator ??= new FirebaseAnonymousAuthenticator();
        set => _firebaseAuthenticator = value;
    }

    private static IPlayGames PlayGames => SocialServices.PlayGames;

    /// <summary>Whether it went well, and the player's id there. Gives up in time for the game to start.</summary>
    public async Task<(bool Ok, string PlayerId)> SignInGooglePlayGamesAsyncWithGameplayTimeout()
    {
        float began = GameTime.Now;
        Task<(bool, string)> signIn = SignInGooglePlayGamesAsync();
        // Time on the service's own screens doesn't count. Behind a sheet the game goes on, which on a phone it wouldn't.
        if (await EndsWithin(signIn, Patience) || GameTime.Now - began < LeastGameSecondsToGiveUp || StandIns.IsSheetUp) return await signIn;

        // Giving up ends the waiting, not the sign-in, which runs on by itself.
        const string timedOut = "GPGS Timed out, falling back to anon";
        Debug.LogError(timedOut);
        LoadingAnalytics.Instance.LogErrorEvent(timedOut);
        return (false, "");
    }

    public virtual async Task<(bool Ok, string PlayerId)> SignInGooglePlayGamesAsync()
    {
        if (App.Device.Platform != "Android")
        {
            Debug.LogError("GPGS Not available on this platform");
            return (false, "");
        }
        await Task.Yield();
        await Task.Yield();
        // The flag stays unset here, since this client didn't do the signing in;
        // GetGooglePlayCredential then asks for a refreshed code.
        if (PlayGames.IsAuthenticated) return (true, PlayGames.PlayerId);

        AnalyticsMediator.Report(platform => platform.OnSocialSignInAttempt(nameof(AuthType.GooglePlayGames)));
        await TriggerGpgsLifecycleSyncActivityAsync();
        // The sync may have signed the player in, and then the manual sign-in isn't needed.
        SignInStatus status = PlayGames.IsAuthenticated ? SignInStatus.Success : await ManualAuthenticateGooglePlayGamesAsync();
        if (status == SignInStatus.Success)
        {
            playGamesAuthCodeAvailable = true;
            return (true, PlayGames.PlayerId);
        }
        Debug.LogWarning($"Failed to sign in with Google Play Games: {status}");
        if (status == SignInStatus.InternalError) Debug.LogError("GPGS InternalError during manual sign-in");
        return (false, "");
    }

    public async Task<SignInStatus> ManualAuthenticateGooglePlayGamesAsync()
    {
        try
        {
            return await PlayGames.SignInAsync();
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            // An exception becomes a status, so the caller has only statuses to deal with.
            return SignInStatus.InternalError;
        }
    }

    /// <summary>Never fails.</summary>
    public async Task TriggerGpgsLifecycleSyncActivityAsync()
    {
        try
        {
            Task sync = PlayGames.SyncLifecycleAsync();
            if (!await EndsWithin(sync, SyncPatience))
            {
                Debug.LogWarning("GPGS lifecycle sync launch timed out.");
                return;
            }
            // The task has ended by now, but EndsWithin doesn't look at how. Awaiting it brings
            // out its exception for the catch below.
            await sync;
            await Task.Yield();
        }
        catch (Exception failure)
        {
            Debug.LogWarning("GPGS lifecycle sync launch failed: " + failure.Message);
        }
    }

    public virtual async Task<SignInCredential> GetGooglePlayCredential()
    {
        // The flag is read and cleared together, so one sign-in spares the refresh for one
        // credential. A second call without a new sign-in finds it false and forces a refresh.
        bool forceRefresh = !playGamesAuthCodeAvailable;
        playGamesAuthCodeAvailable = false;
        string code = await RequestCode(forceRefresh);
        // An empty code is asked for once more, now with a refresh whatever the flag said, which
        // makes two requests at most.
        if (code.Length == 0) code = await RequestCode(forceRefresh: true);
        if (code.Length > 0) return new SignInCredential(ProviderIds.GooglePlayGames, code);
        Debug.LogError("After all attempts, we couldn't get an auth code");
        throw new AuthException("Failed to get a valid auth code from GPGS after all attempts");
    }

    /// <summary>No device of ours has this service.</summary>
    public virtual Task<(bool Ok, string PlayerId)> SignInAppleGameCenterAsync() => Task.FromResult((false, ""));

    /// <summary>
    /// Throws at the call itself rather than through the task, so a try around a later await would
    /// miss it.
    /// </summary>
    public Task<SignInCredential> GetAppleGameCenterCredential() => throw new AuthException("Nobody is signed in to the game service.");

    private static Task<string> RequestCode(bool forceRefresh)
    {
        // Fetched before the work is handed over, so the lambda uses this service and doesn't look
        // it up again when it runs.
        IPlayGames service = PlayGames;
        return PlatformWork.Run("play games: code", () => service.RequestServerSideAccessAsync(forceRefresh));
    }

    private static async Task<bool> EndsWithin(Task task, TimeSpan time)
    {
        if (task.IsCompleted) return true;
        using var waiting = new CancellationTokenSource();
        Task first = await Task.WhenAny(task, Clock.Delay(time, waiting.Token));
        // Stops the delay, which would otherwise run on for up to 45 seconds after the task has
        // won.
        waiting.Cancel();
        // True says only that the task has ended, which it may have done by failing.
        return first == task;
    }
}
