/*
 * Lets callers obtain an account without knowing how it is got.
 */
using Platform.SignIn;

namespace Core.Auth;

public interface IFirebaseAuthenticator
{
    Task<SignInAccount> AuthenticateUserAsync();
}
