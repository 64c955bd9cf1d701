/*
 * Keeps a signed-in user by answering None and chooses an anonymous account otherwise, judging by
 * the current user alone and without waiting for anything.
 */
using Core.Utils;

namespace Core.Auth;

/// <summary>For devices without a game service.</summary>
public class DefaultAuthTypeHandler
{
    public Task<AuthType> DetermineAuthTypeDefault(AuthManager authManager, FirebaseFrictionlessAuthClient authClient, bool skipAutoLink)
    {
        if (SignIn.Service.CurrentUser != null) return Task.FromResult(AuthType.None);
        SmartLogger.Log("ANON_DEF", SmartLoggerTags.TEST_SIGNIN_GPGS);
        return Task.FromResult(AuthType.Anonymous);
    }
}
