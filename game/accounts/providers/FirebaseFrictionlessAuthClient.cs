using Platform.SignIn;

namespace Core.Auth;

/// <summary>Signs the player in with the device's own game service. This device has none, so the answer is always no.</summary>
[Unfinished("the device's game service never signs in")]
public class FirebaseFrictionlessAuthClient
{
    private IFirebaseAuthenticator? _firebaseAuthenticator;

    public virtual IFirebaseAuthenticator FirebaseAuthenticator => _firebaseAuthenticator ??= new FirebaseAnonymousAuthenticator();

    /// <summary>Whether it went well, and the player's id there. Gives up in time for the game to start.</summary>
    public virtual Task<(bool Ok, string PlayerId)> SignInGooglePlayGamesAsyncWithGameplayTimeout() => SignInGooglePlayGamesAsync();

    public virtual Task<(bool Ok, string PlayerId)> SignInGooglePlayGamesAsync() => Task.FromResult((false, ""));

    public virtual Task<(bool Ok, string PlayerId)> SignInAppleGameCenterAsync() => Task.FromResult((false, ""));

    public virtual Task<SignInCredential> GetGooglePlayCredential() => throw new AuthException("Nobody is signed in to the game service.");

    public virtual Task<SignInCredential> GetAppleGameCenterCredential() => throw new AuthException("Nobody is signed in to the game service.");
}
