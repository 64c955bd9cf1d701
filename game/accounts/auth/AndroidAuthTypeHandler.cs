using Platform.SignIn;

namespace Core.Auth;

public class AndroidAuthTypeHandler : PlatformAuthTypeHandler
{
    protected override string ServiceTag => "GPGS";

    /// <summary>Tries the game service before it decides: a player who uses it is signed in without being asked.</summary>
    public async Task<AuthType> DetermineAuthTypeForAndroid(AuthManager authManager, FirebaseFrictionlessAuthClient authClient, bool skipAutoLink)
    {
        if (SignIn.Service.CurrentUser != null && LinkOf(authManager) is null && skipAutoLink) return AuthType.None;
        if (IsInTestLab()) return AuthType.Anonymous;
        Trace("GPGS.PU.S");
        (bool ok, string playerId) = await authClient.SignInGooglePlayGamesAsyncWithGameplayTimeout();
        if (!ok) return DecideWithoutService();
        if (LinkOf(authManager) is { } link)
        {
            if (link.UserId == playerId)
            {
                Trace("GPGS.RES.SUCCESS.SAMEACC");
                return AuthType.None;
            }
            Trace("GPGS.RES.SUCCESS.SWITCHACC");
        }
        Trace("GPGS.RES.SUCCESS");
        return AuthType.GooglePlayGames;
    }

    protected override Task<(bool Ok, string PlayerId)> SignInToService(FirebaseFrictionlessAuthClient authClient) => authClient.SignInGooglePlayGamesAsync();

    protected override Task<SignInCredential> GetCredential(FirebaseFrictionlessAuthClient authClient) => authClient.GetGooglePlayCredential();

    protected override ProviderEntry? LinkOf(AuthManager authManager) => authManager.GetLinkToGooglePlayGames;

    protected override bool IsOtherPlayer(ProviderEntry? link, string playerId) =>
        !string.IsNullOrEmpty(link?.UserId) && playerId.Length > 0 && link.Value.UserId != playerId;
}
