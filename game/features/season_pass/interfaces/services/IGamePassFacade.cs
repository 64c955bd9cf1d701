namespace Features.GamePass;

/// <summary>The season pass as one service. It outlives the game's restarts and is bound into each new container.</summary>
public interface IGamePassFacade
{
    IGamePassAnalyticsController? AnalyticsController { get; set; }

    IGamePassUIMediator? UIMediator { get; set; }

    ITaskObjectsMediator? TaskObjectsMediator { get; set; }

    IRewardObjectsMediator? RewardObjectsMediator { get; set; }

    IGamePassVisualDataProvider VisualDataProvider { get; set; }

    IGamePassDataManager DataManager { get; set; }

    IGamePassUserDataManager UserDataManager { get; set; }

    IGamePassTimerService TimerService { get; set; }

    IGamePassRunner GamePassRunner { get; set; }

    /// <summary>Loads template and save, and sets the pass going. A failure is reported and thrown.</summary>
    Task<bool> InitializeAsync();

    /// <summary>The running pass's snapshot; null before there is a pass.</summary>
    IGamePassState? GetCurrentState();

    /// <summary>Raised at most once a frame, after the change has been handed to the save.</summary>
    event Action<IGamePassState>? OnGamepassStateUpdated;

    /// <summary>The game has been rebuilt: the tasks need goals of the new model.</summary>
    void OnReload();

    void SetSaveSystem(bool useServer);

    bool IsServerSaveSystemEnabled();

    bool IsGamePassFromServer();

    void SetLoadGamePassModelSystem(bool fromServer);
}
