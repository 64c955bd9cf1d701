/*
 * Runs the Apple sign-in and makes its token into a credential for the sign-in service.
 * SignInAppleSignInAsync keeps the tokens and the raw nonce in State and the user id in the
 * preferences. ConsumeFirebaseCredential builds the credential from State and leaves the tokens
 * there, so it can be called again until Reset.
 */
using System.Security.Cryptography;
using Core.Analytics;
using Platform.SignIn;
using Platform.Social;

namespace Core.Auth;

/// <summary>The sign-in of devices that have it. Tokens and nonces never reach the log.</summary>
public static class SignInWithApple
{
    public const string AppleSignInIDKey = "SignInWithAppleID";

    private const string Alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";
    private const int NonceLength = 32;

    private static State Current => ProcessState.Of<State>();

    /// <summary>Whether it went well, and the player's id there.</summary>
    public static async Task<(bool Ok, string UserId)> SignInAppleSignInAsync()
    {
        // Once a sign-in has succeeded, later calls get the stored id without asking Apple, until
        // Reset.
        if (Current.credentialReady) return (true, Preferences.GetText(AppleSignInIDKey));
        if (!SocialServices.Apple.IsSupported) return (false, "");

        AnalyticsMediator.Report(platform => platform.OnSocialSignInAttempt(nameof(AuthType.SignInWithApple)));
        // Kept before the request goes out: Apple gets the hash, and the credential later needs
        // the very nonce it was made from.
        Current.rawNonce = GenerateRandomString(NonceLength);
        AppleSignInResult result = await SocialServices.Apple.LogInAsync(Preferences.Has(AppleSignInIDKey), GenerateSHA256NonceFromRawNonce(Current.rawNonce));
        // A missing user id is what counts as failure, with or without an error code. The tokens
        // and the stored id are untouched at this point.
        if (result.UserId is not { } userId)
        {
            LogError("Failed to sign in with Apple Sign In! "
                + (result.ErrorCode is null ? "Couldn't convert credential." : $"{result.ErrorCode} - {result.ErrorDescription}"));
            return (false, "");
        }
        Preferences.SetText(AppleSignInIDKey, userId);
        (Current.identityToken, Current.authorizationCode, Current.credentialReady) = (result.IdentityToken, result.AuthorizationCode, true);
        return (true, userId);
    }

    /// <summary>
    /// A failed sign-in and a missing token both come out as null, and so as the same exception.
    /// </summary>
    public static async Task<SignInCredential> SignInAndConsumeFirebaseCredential() =>
        ((await SignInAppleSignInAsync()).Ok ? ConsumeFirebaseCredential() : null) ?? throw new AuthException("Failed to sign in to get fresh SIWA credential.");

    /// <summary>Null without a sign-in.</summary>
    public static SignInCredential? ConsumeFirebaseCredential() => Current is { identityToken: { } token, authorizationCode: not null }
        ? new SignInCredential(ProviderIds.SignInWithApple, token) { RawNonce = Current.rawNonce }
        : null;

    public static string GenerateRandomString(int length) =>
        length > 0 ? RandomNumberGenerator.GetString(Alphabet, length) : throw new ArgumentException("Expected nonce to have positive length");

    public static string GenerateSHA256NonceFromRawNonce(string raw) => HashingHelper.CreateSHA256Hash(raw);

    /// <summary>The next sign-in asks the player again.</summary>
    public static void Reset()
    {
        // Both have to go: the stored id tells LogInAsync of an earlier sign-in, and the old State
        // would answer without asking at all.
        Preferences.Delete(AppleSignInIDKey);
        ProcessState.Set(new State());
    }

    private static void LogError(string message) => Debug.LogError("[SignInWithApple] " + message);

    private sealed class State
    {
        public bool credentialReady;
        public string? identityToken, rawNonce, authorizationCode;
    }
}
