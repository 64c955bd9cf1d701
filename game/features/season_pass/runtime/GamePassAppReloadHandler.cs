using Core;
using Veltrane;

namespace Features.GamePass;

public class GamePassAppReloadHandler : IAppReloadHandler
{
    private IGamePassFacade? _gamepassFacade;

    public void Initialize(IGamePassFacade facade)
    {
        _gamepassFacade = facade;
        PexilLoader.OnRestart -= OnAppReload;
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

    public void Cleanup() => PexilLoader.OnRestart -= OnAppReload;

    /// <summary>Tells the running game that there is a pass to show.</summary>
    internal static void AnnouncePass()
    {
        var bus = Running.Services.Resolve<IActionManager>();
        bus.QueueEvent(bus.GetEvent<OnGamePassInitializedEvent>());
    }
}
