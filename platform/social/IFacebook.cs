namespace Platform.Social;

/// <summary>The social network's login and graph.</summary>
public interface IFacebook
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>Null without a login, and after a limited one.</summary>
    AccessToken? AccessToken { get; }

    Profile? Profile { get; }

    bool AdvertiserTrackingEnabled { get; set; }

    Task InitializeAsync();

    void ActivateApp();

    /// <summary>Waits for the player, so it is no platform work.</summary>
    Task<LoginResult> LogInAsync(IReadOnlyList<string> permissions);

    /// <summary>Without tracking it gives a profile, but no access to the graph.</summary>
    Task<LoginResult> LogInLimitedAsync(bool tracking, IReadOnlyList<string> permissions, string hashedNonce);

    void LogOut();

    /// <summary>Never fails: what went wrong is in the result.</summary>
    Task<GraphResult> GetAsync(string query);
}

public sealed record AccessToken(string UserId, IReadOnlyList<string>? Permissions);

public readonly record struct LoginResult(bool Cancelled = false, string? Error = null);

/// <param name="RawText">JSON, also of an error.</param>
/// <param name="Picture">A picture's file, when one was asked for.</param>
public sealed record GraphResult(string RawText, string? Error = null, byte[]? Picture = null);
