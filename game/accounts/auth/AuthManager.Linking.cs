using Core.Analytics;
using Core.Loading;
using Core.Utils;
using Platform.SignIn;
using Server;
using UI.Modals;
using UI.NativeDialogs;

namespace Core.Auth;

// Accounts elsewhere that open the player's account here.
public partial class AuthManager
{
    public delegate void ErrorCallback(string message);

    public Task LinkGooglePlayToAnonymousAccount(Action successCallback, ErrorCallback errorCallback)
    {
        Trace("LGPTANONACC");
        return TraceFailure("LiGoPlToAnAc", HandleAccountLinking(
            _authClient.SignInGooglePlayGamesAsyncWithGameplayTimeout, _authClient.GetGooglePlayCredential, "Google Play", AuthType.GooglePlayGames,
            successCallback, GiveUp, onConflictLoadOld: LoadOld));

        void GiveUp(string message)
        {
            // Or the service would never ask again, and no other profile could be chosen.
            if (GetLinkToGooglePlayGames is null) SocialServices.PlayGames.SignOut();
            errorCallback(message);
        }

        void LoadOld()
        {
            SetSkipSilentLoginOnStart(0);
            SetLoadOldSocialAccountOnConflict(1);
            Scenes.Load(LoadingManager.SceneName);
        }
    }

    public Task LinkAppleSignInToAnonymousAccount(Action successCallback, ErrorCallback errorCallback) => TraceFailure("LiApSiInToAnAc", HandleAccountLinking(
        SignInWithApple.SignInAppleSignInAsync, SignInWithApple.SignInAndConsumeFirebaseCredential, "Sign in with Apple", AuthType.SignInWithApple,
        successCallback, message =>
        {
            SignInWithApple.Reset();
            errorCallback(message);
        }));

    /// <summary>That service is linked at the start or not at all: neither callback is called.</summary>
    public Task LinkAppleGameCenterToAnonymousAccount(Action successCallback, ErrorCallback errorCallback) => Task.CompletedTask;

    /// <summary>
    /// Signs in at a provider and lets that account open the current one. Where it opens another already, the player chooses in
    /// the conflict dialog, which then calls the callbacks. Without a session none is called.
    /// </summary>
    public async Task HandleAccountLinking(
        Func<Task<(bool Ok, string SocialId)>> doAccountLogin, Func<Task<SignInCredential>> getPlatformCredential, string platformName, AuthType authType,
        Action successCallback, ErrorCallback errorCallback, Action? onConflictLoadOld = null, Action? onConflictStayUnlinked = null,
        Action<SignInCredential?>? updateCredential = null, string? providerId = null)
    {
        TraceLinking("");
        if (!UserService.Instance.SessionEstablished)
        {
            TraceLinking(":NoSsn");
            ConnectionRequiredNativeDialog.ToLinkAccounts().Show();
            return;
        }

        AccountConflictModal dialog = _screenManager!.ShowModal<AccountConflictModal>(forceToTopOfQueue: false)!;
        bool playerReads = false;
        try
        {
            (bool ok, string socialId) = await doAccountLogin();
            if (!ok)
            {
                TraceLinking(":3rdPLogFail");
                dialog.Close();
                errorCallback("Failed to log in to 3rd party provider. See above logs for details");
                return;
            }
            Exception? failure = await TryLink(getPlatformCredential, authType, socialId, successCallback);
            switch (ServiceFailureIn(failure))
            {
                case { Error: LinkError.CredentialAlreadyInUse } conflict:
                    updateCredential?.Invoke(conflict.UpdatedCredential);
                    await dialog.ShowConflict(platformName, authType, socialId, errorCallback, onConflictLoadOld, onConflictStayUnlinked);
                    playerReads = true;
                    break;
                case { Error: LinkError.ProviderAlreadyLinked }:
                    string? owner = providerId is null ? socialId : LinkTo(providerId)?.UserId;
                    Debug.Log($"Auth error: Provider already linked. Provider ID: {providerId}, Current provider ID: {owner}");
                    if (owner == socialId)
                    {
                        await UseExistingLink(getPlatformCredential, successCallback, errorCallback);
                        break;
                    }
                    errorCallback("This social account is already linked to a different account. Please unlink it before proceeding.");
                    dialog.ShowOwner(SocialServices.PlayGames.DisplayNameOf(owner) ?? $"{owner}");
                    playerReads = true;
                    break;
                case var _ when failure != null:
                    Debug.LogException(failure);
                    errorCallback(failure.GetBaseException().Message);
                    break;
            }
        }
        finally
        {
            if (!playerReads && dialog.Exists()) dialog.Close();
        }
    }

    /// <summary>Lets a failure of a link leave a trace on its way to the caller.</summary>
    internal static async Task TraceFailure(string step, Task link)
    {
        try
        {
            await link;
        }
        catch
        {
            SmartLogger.Log($"SLOG::AuMa:{step}:EXC", SmartLoggerTags.AUTH_PROCESS);
            throw;
        }
    }

    private static void TraceLinking(string step) => SmartLogger.Log("AuMgr:HndAccLnk" + step, SmartLoggerTags.LOAD_SPIKE);

    private static AccountLinkException? ServiceFailureIn(Exception? failure)
    {
        var found = (failure is AggregateException ? failure.InnerException : failure) as AccountLinkException;
        if (found != null) TraceLinking(":FiBaExc:ErrCo-" + found.Error);
        return found;
    }

    private static async Task UseExistingLink(Func<Task<SignInCredential>> getPlatformCredential, Action successCallback, ErrorCallback errorCallback)
    {
        try
        {
            await SignInWith(await getPlatformCredential());
            successCallback();
        }
        catch (Exception failure)
        {
            LoadingAnalytics.Instance.LogErrorEvent(failure);
            errorCallback(failure.ToString());
        }
    }

    /// <summary>Gives what went wrong, in the callback too.</summary>
    private async Task<Exception?> TryLink(Func<Task<SignInCredential>> getPlatformCredential, AuthType authType, string socialId, Action successCallback)
    {
        try
        {
            SignInCredential credential = await getPlatformCredential();
            TraceLinking(":AttemptLink");
            await PlatformWork.Run("sign-in: link", () => SignIn.Service.LinkWithCredentialAsync(credential));
            TellGameServerToLinkSocialAccount(authType, socialId);
            CurrentlyUsedAuthType = authType;
            successCallback();
            AnalyticsMediator.Report(platform => platform.OnSocialRegistration(authType.ToString(), socialId));
            return null;
        }
        catch (Exception failure)
        {
            TraceLinking(":EXC-" + failure.Message);
            return failure;
        }
    }
}
