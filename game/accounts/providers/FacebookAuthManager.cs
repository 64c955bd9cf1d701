using Platform.SignIn;

namespace Core.Auth;

/// <summary>The player's login at Facebook. There is no way to log in yet, so nobody ever is.</summary>
[Unfinished("nobody can log in")]
public class FacebookAuthManager
{
    public static bool IsLoggedIn() => false;

    /// <summary>True when somebody was logged in and no longer is.</summary>
    public static Task<bool> LogoutAsync() => Task.FromResult(false);

    public static Task<SignInCredential> GetFacebookCredential() => throw new AuthException("Nobody is logged in at Facebook.");
}
