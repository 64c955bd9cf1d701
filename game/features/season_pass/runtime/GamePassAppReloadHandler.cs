using Core;
using Veltrane;

namespace Features.GamePass;

public class GamePassAppReloadHandler : IAppReloadHandler
{
    private IGamePassFacade? _gamepassFacade;

    public void Initialize(IGamePassFacade facade)
    {
        _gamepassFacade = facade;
        Cleanup();
        PexilLoader.OnStageBuilt += OnStageBuilt;
        PexilLoader.OnRestart += OnAppReload;
    }

    public void OnAppReload()
    {
        if (_gamepassFacade is null) return;
        Running.Services.Bind(_gamepassFacade);
        _gamepassFacade.OnReload();
        AnnouncePass();
        Debug.Log("[GamePass] App Reload triggered");
    }

    public void Cleanup()
    {
        PexilLoader.OnStageBuilt -= OnStageBuilt;
        PexilLoader.OnRestart -= OnAppReload;
    }

    /// <summary>An event completes here what it reached while the player was away, and that counts.</summary>
    private void OnStageBuilt()
    {
        // Once the application has started anew, the player may be another one.
        if (Running.Services.TryResolveNullable<IGamePassFacade>() == _gamepassFacade) _gamepassFacade?.OnReload();
    }

    /// <summary>Tells the running game that there is a pass to show.</summary>
    internal static void AnnouncePass()
    {
        var bus = Running.Services.Resolve<IActionManager>();
        bus.QueueEvent(bus.GetEvent<OnGamePassInitializedEvent>());
    }
}
