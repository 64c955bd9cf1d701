namespace Platform.Social;

/// <summary>The sign-in that only some devices have.</summary>
public interface IAppleSignIn
{
    bool IsSupported { get; }

    /// <summary>May wait for the player, so it is no platform work.</summary>
    /// <param name="quick">For somebody who has signed in before.</param>
    /// <param name="hashedNonce">Ties the answer to this attempt.</param>
    Task<AppleSignInResult> LogInAsync(bool quick, string hashedNonce);
}

/// <summary>Has an error code, or what was signed in; with neither, the credential was of another kind.</summary>
public sealed class AppleSignInResult
{
    public string? UserId { get; init; }

    public string? IdentityToken { get; init; }

    public string? AuthorizationCode { get; init; }

    public string? ErrorCode { get; init; }

    public string? ErrorDescription { get; init; }
}
