using Core;
using Server;

namespace Features.GamePass;

/// <summary>Starts the season pass once the player has come far enough, and again for another player.</summary>
public class GamePassStarter
{
    /// <summary>The pass opens on the seventh day.</summary>
    public const int FirstStageIndex = 6;

    private GamePassFacade? _gamePassFacade;
    private string _userId = "";
    private Task _lastStart = Task.CompletedTask;

    public static GamePassStarter Singleton => ProcessState.Of<GamePassStarter>();

    private static bool ConditionsMet => Running.Services.Resolve<EntityStats>().CurrentStageIndex >= FirstStageIndex;

    private bool HasAnotherPlayersPass => _gamePassFacade is not null && _userId != UserService.Instance.GetUserId();

    /// <summary>Called each time the application has loaded. It doesn't wait for the pass.</summary>
    public Task InitializeAsync()
    {
        // A pass that runs already is shown in events as well, and ends where another player goes on.
        if (ConditionsMet || GamePassFacade.Instance is not null) Start();
        PexilLoader.OnRestart -= StartIfMissing;
        PexilLoader.OnRestart += StartIfMissing;
        PexilLoader.OnLoadStageEvent -= StartIfMissing;
        PexilLoader.OnLoadStageEvent += StartIfMissing;
        return Task.CompletedTask;
    }

    private void StartIfMissing()
    {
        if (_gamePassFacade is null && ConditionsMet) Start();
    }

    private void Start() => (_lastStart = InitializeGamePass(_lastStart)).DoNotAwait();

    /// <summary>One start at a time. One that failed isn't tried again: its facade stays.</summary>
    private async Task InitializeGamePass(Task earlierStart)
    {
        await Task.WhenAny(earlierStart);
        _gamePassFacade = GamePassFacade.Instance;
        if (HasAnotherPlayersPass)
        {
            await _gamePassFacade!.ShutDownAsync();
            GamePassSaveService.DeleteBackup();
            _gamePassFacade = null;
        }
        if (_gamePassFacade is not null)
        {
            Debug.Log("[GamePass] GamePass already initialized");
            Running.Services.Bind<IGamePassFacade>(_gamePassFacade);
            _gamePassFacade.ReloadHandler.OnAppReload();
        }
        else if (ConditionsMet)
        {
            await CreateFacade();
        }
    }

    private async Task CreateFacade()
    {
        GamePassFacade facade = _gamePassFacade = new GamePassFacade();
        _userId = UserService.Instance.GetUserId();
        facade.BindAnalyticsController(new GamePassAnalyticsController());
        Running.Services.Bind<IGamePassFacade>(facade);
        facade.BindUIMediator(new GamePassUIMediatorBase());
        facade.BindTasksMediator(new GamePassGoalsMediator());
        facade.BindRewardsMediator(new GamePassRewardsMediator());
        await facade.InitializeAsync();
        GamePassAppReloadHandler.AnnouncePass();
    }
}
