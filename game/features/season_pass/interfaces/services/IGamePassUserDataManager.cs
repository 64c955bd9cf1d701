namespace Features.GamePass;

/// <summary>Loads and saves the player's progress in the current pass.</summary>
public interface IGamePassUserDataManager
{
    /// <summary>The last load got no answer: there may be progress that <see cref="GetData"/> doesn't know of.</summary>
    bool LoadFailed { get; }

    /// <summary>Starts the save service, then loads.</summary>
    Task<bool> InitializeAsync();

    /// <summary>True when the player has a saved state for the current template.</summary>
    Task<bool> LoadUserDataAsync();

    /// <param name="critical">Uploads at once, instead of with the next periodic upload.</param>
    Task SaveUserData(bool critical);

    Task DeleteUserData();

    IGamePassUserData? GetData();

    void SetSaveSystem(bool useServer);

    bool IsServerSaveSystemEnabled();
}
