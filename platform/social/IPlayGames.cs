namespace Platform.Social;

/// <summary>The game service of the device.</summary>
public interface IPlayGames
{
    bool IsAuthenticated { get; }

    /// <summary>Empty while nobody is signed in.</summary>
    string PlayerId { get; }

    /// <summary>Null for an id that nobody has.</summary>
    string? DisplayNameOf(string? playerId);

    /// <summary>Gives the service the chance to sign in by itself, as it does when a game comes to the front.</summary>
    Task SyncLifecycleAsync();

    /// <summary>May wait for the player, so it is no platform work.</summary>
    Task<SignInStatus> SignInAsync();

    void SignOut();

    /// <summary>A code for the sign-in service; empty when there is none.</summary>
    Task<string> RequestServerSideAccessAsync(bool forceRefresh);

    /// <summary>Tells whether it went well.</summary>
    Task<bool> UnlockAchievementAsync(string id);
}

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
