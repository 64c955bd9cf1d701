namespace Features.GamePass;

/// <summary>Keeps the template of the current pass.</summary>
public interface IGamePassDataManager
{
    /// <summary>Loads the first template. True whatever came of that.</summary>
    Task<bool> InitializeAsync();

    /// <summary>Asks the server. False when that failed, and the empty template stands in.</summary>
    Task<bool> LoadDataAsync();

    IGamePassDataObject GetData();

    bool IsGamePassFromServer();

    void SetLoadGamePassModelSystem(bool fromServer);
}
