namespace Platform.SignIn;

/// <summary>The hosted service that knows who the player is. It remembers the signed-in account between runs.</summary>
public interface ISignInService
{
    /// <summary>Another account is signed in, or none. Can come on any thread.</summary>
    event Action? StateChanged;

    SignInAccount? CurrentUser { get; }

    /// <summary>Signs in without a name or password.</summary>
    Task<SignInAccount> SignInAnonymouslyAsync();

    /// <summary>Signs in to the account that the credential belongs to; a new one when there is none.</summary>
    Task<SignInAccount> SignInWithCredentialAsync(SignInCredential credential);

    /// <summary>Lets the credential open the current account too. Fails with <see cref="AccountLinkException"/>.</summary>
    Task<SignInAccount> LinkWithCredentialAsync(SignInCredential credential);

    /// <summary>Takes the provider's entry from the current account.</summary>
    Task<SignInAccount> UnlinkAsync(string providerId);
}
