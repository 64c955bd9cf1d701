/*
 * Decides whether to use Game Center, and gives the base class the tag, sign-in, credential and
 * link that its shared flow works with. IsOtherPlayer stays false here, so that flow links a
 * signed-in account unless it was told to load the old one.
 */
using Platform.SignIn;

namespace Core.Auth;

public class IOSAuthTypeHandler : PlatformAuthTypeHandler
{
    protected override string ServiceTag => "AGC";

    /// <summary>Tries the game service unless the account is linked to it already.</summary>
    public async Task<AuthType> DetermineAuthTypeForIOS(AuthManager authManager, FirebaseFrictionlessAuthClient authClient, bool skipAutoLink)
    {
        // A link or skipAutoLink counts only for a signed-in user; a new player gets past this
        // line even with skipAutoLink set.
        if (SignIn.Service.CurrentUser != null && (LinkOf(authManager) != null || skipAutoLink)) return AuthType.None;
        if (IsInTestLab()) return AuthType.Anonymous;
        Trace("AGC.PU.S");
        if (!(await authClient.SignInAppleGameCenterAsync()).Ok) return DecideWithoutService();
        Trace("AGC.RES.SUCCESS");
        return AuthType.AppleGameCenter;
    }

    protected override Task<(bool Ok, string PlayerId)> SignInToService(FirebaseFrictionlessAuthClient authClient) => authClient.SignInAppleGameCenterAsync();

    protected override Task<SignInCredential> GetCredential(FirebaseFrictionlessAuthClient authClient) => authClient.GetAppleGameCenterCredential();

    protected override ProviderEntry? LinkOf(AuthManager authManager) => authManager.GetLinkToAppleGameCenter;
}
