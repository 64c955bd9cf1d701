namespace Features.GamePass;

/// <summary>Brings the pass into a game that has been started anew.</summary>
public interface IAppReloadHandler
{
    void Initialize(IGamePassFacade facade);

    void OnAppReload();

    /// <summary>Stops following the game's restarts.</summary>
    void Cleanup();
}
