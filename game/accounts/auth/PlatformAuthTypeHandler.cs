using Core.Analytics;
using Core.Utils;
using Platform.SignIn;

namespace Core.Auth;

/// <summary>
/// Signs in with the device's game service, so that a player finds their progress again on another device.
/// Whatever goes wrong with it, the player still gets in: with the account they have, or an anonymous one.
/// </summary>
public abstract class PlatformAuthTypeHandler
{
    /// <summary>The game service in the breadcrumbs.</summary>
    protected abstract string ServiceTag { get; }

    /// <summary>Signs in, and tells the player's id there if it newly belongs to the account.</summary>
    public async Task<(SignInAccount User, string LinkedSocialId)> AuthenticateUserAsync(
        AuthManager authManager, FirebaseFrictionlessAuthClient authClient, bool loadOldSocialAccount, CancellationToken cancellation)
    {
        try
        {
            string playerId = (await SignInToService(authClient)).PlayerId;
            LoadingAnalytics.Instance.CompleteStep("signed_in_to_" + ServiceTag.ToLowerInvariant(), true);
            TraceProcess("SLOG::AuMa:AuUsAsFIBA:AGC:AttGetCredl");
            SignInCredential credential = await GetCredential(authClient);
            LoadingAnalytics.Instance.CompleteStep($"got_{ServiceTag.ToLowerInvariant()}_credential", true);

            if (SignIn.Service.CurrentUser is not { } previous) return (await SignInWith(credential), playerId);
            if (loadOldSocialAccount)
            {
                SignInAccount old = await SignInWith(credential);
                authManager.SetLoadOldSocialAccountOnConflict(0);
                return (old, "");
            }
            SignInAccount user = IsOtherPlayer(LinkOf(authManager), playerId) ? await SwitchTo(credential) : await DoSilentLinking(authManager, credential);
            return (user, user == previous ? "" : playerId);
        }
        catch (Exception failure)
        {
            TraceProcess("SLOG::AuMa:AuUsAsFIBA:CR-EXC:ANON-FALLB-" + failure.Message);
            return (SignIn.Service.CurrentUser ?? await authClient.FirebaseAuthenticator.AuthenticateUserAsync(), "");
        }
    }

    /// <summary>Ties the player's id there to the current account, unless another account has it.</summary>
    public async Task<SignInAccount> DoSilentLinking(AuthManager authManager, SignInCredential credential)
    {
        string step = $"SLOG::AuMa:AuUsAsFIBA:{ServiceTag}:";
        TraceProcess(step + "TrLkAcc");
        SignInAccount user;
        try
        {
            user = await PlatformWork.Run("sign-in: link", () => SignIn.Service.LinkWithCredentialAsync(credential));
        }
        catch (AccountLinkException failure) when (failure.IsCredentialInUse)
        {
            TraceProcess(step + "AlreadUsedSkip");
            authManager.SetSkipSilentLoginOnStart(1);
            return SignIn.Service.CurrentUser!;
        }
        catch
        {
            TraceProcess(step + "CantLinkUserContinue");
            throw;
        }
        TraceProcess(step + "SUCC");
        return user;
    }

    protected static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.TEST_SIGNIN_GPGS);

    /// <summary>Machines on which new versions are tried have no player of their own.</summary>
    protected static bool IsInTestLab()
    {
        if (!GoogleTestLab.IsInTestLab) return false;
        Trace("GTESTL");
        return true;
    }

    /// <summary>Whoever is there goes on; a new player begins without a name.</summary>
    protected AuthType DecideWithoutService()
    {
        Trace(ServiceTag + ".RES.FAIL");
        if (SignIn.Service.CurrentUser != null) return AuthType.None;
        Trace("ANON_DEF");
        return AuthType.Anonymous;
    }

    protected abstract Task<(bool Ok, string PlayerId)> SignInToService(FirebaseFrictionlessAuthClient authClient);

    protected abstract Task<SignInCredential> GetCredential(FirebaseFrictionlessAuthClient authClient);

    protected abstract ProviderEntry? LinkOf(AuthManager authManager);

    /// <summary>Whether the account belongs to another player there, so that its owner has to change.</summary>
    protected virtual bool IsOtherPlayer(ProviderEntry? link, string playerId) => false;

    private static void TraceProcess(string step) => SmartLogger.Log(step, SmartLoggerTags.AUTH_PROCESS);

    private static Task<SignInAccount> SignInWith(SignInCredential credential) => AuthManager.SignInWith(credential);

    private static Task<SignInAccount> SwitchTo(SignInCredential credential)
    {
        TraceProcess("SLOG::AuMa:AuUsAsFIBA:GPGS:SwitchAccSignIn");
        return SignInWith(credential);
    }
}
