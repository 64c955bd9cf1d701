using Platform.SignIn;

namespace Core.Auth;

/// <summary>Sign-in with an account that this device doesn't know.</summary>
[Unfinished("the sign-in itself")]
public static class SignInWithApple
{
    public static Task<SignInCredential> SignInAndConsumeFirebaseCredential() => throw new AuthException("Sign in with Apple isn't available on this device.");
}
