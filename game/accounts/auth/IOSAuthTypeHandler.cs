using Platform.SignIn;

namespace Core.Auth;

public class IOSAuthTypeHandler : PlatformAuthTypeHandler
{
    protected override string ServiceTag => "AGC";

    /// <summary>Tries the game service unless the account is linked to it already.</summary>
    public async Task<AuthType> DetermineAuthTypeForIOS(AuthManager authManager, FirebaseFrictionlessAuthClient authClient, bool skipAutoLink)
    {
        if (SignIn.Service.CurrentUser != null && (LinkOf(authManager) != null || skipAutoLink)) return AuthType.None;
        if (GoogleTestLab.IsInTestLab)
        {
            Trace("GTESTL");
            return AuthType.Anonymous;
        }
        Trace("AGC.PU.S");
        if ((await authClient.SignInAppleGameCenterAsync()).Ok)
        {
            Trace("AGC.RES.SUCCESS");
            return AuthType.AppleGameCenter;
        }
        Trace("AGC.RES.FAIL");
        if (SignIn.Service.CurrentUser != null) return AuthType.None;
        Trace("ANON_DEF");
        return AuthType.Anonymous;
    }

    protected override Task<(bool Ok, string PlayerId)> SignInToService(FirebaseFrictionlessAuthClient authClient) => authClient.SignInAppleGameCenterAsync();

    protected override Task<SignInCredential> GetCredential(FirebaseFrictionlessAuthClient authClient) => authClient.GetAppleGameCenterCredential();

    protected override ProviderEntry? LinkOf(AuthManager authManager) => authManager.GetLinkToAppleGameCenter;
}
