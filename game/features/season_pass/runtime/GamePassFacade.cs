/*
 * Connects the services of the season pass from start to shutdown. InitializeAsync loads the
 * template, then the player's save, and has the runner make a pass of them; later the availability
 * checker asks for a rebuild when there is another pass to play. A change goes from the pass's
 * GamePassStateChanged to OnGamePassStateChanged, which starts a save and then tells the bound UI
 * and analytics. An analytics controller must be bound before InitializeAsync, because each run
 * initializes it.
 */
namespace Features.GamePass;

/// <summary>Holds the services of the season pass, and saves and publishes each change of the running pass.</summary>
public partial class GamePassFacade : IGamePassFacade
{
    private readonly GamePassAvailabilityChecker _availabilityChecker = new();

    public event Action<IGamePassState>? OnGamepassStateUpdated;

    /// <summary>Null until the player has come far enough for a pass.</summary>
    public static GamePassFacade? Instance
    {
        get => ProcessState.Of<State>().Instance;
        set => ProcessState.Of<State>().Instance = value;
    }

    public IGamePassAnalyticsController? AnalyticsController { get; set; }

    public IGamePassUIMediator? UIMediator { get; set; }

    public ITaskObjectsMediator? TaskObjectsMediator { get; set; }

    public IRewardObjectsMediator? RewardObjectsMediator { get; set; }

    public IGamePassVisualDataProvider VisualDataProvider { get; set; } = new GamePassVisualDataProvider();

    public IGamePassTimerService TimerService { get; set; } = new GamePassTimeService();

    public IGamePassDataManager DataManager { get; set; } = new GamePassDataManager();

    public IGamePassUserDataManager UserDataManager { get; set; } = new GamePassUserDataManager();

    public IGamePassRunner GamePassRunner { get; set; } = new GamePassRunner();

    /// <summary>
    /// Null until InitializeAsync has made its host object, so a pass can't be run earlier.
    /// </summary>
    public UpdateEventProvider UpdateEventProvider { get; set; } = null!;

    public IAppReloadHandler ReloadHandler { get; set; } = new GamePassAppReloadHandler();

    /// <summary>
    /// Returns true or throws, never false: a failure is logged and then passed on to the caller.
    /// </summary>
    public async Task<bool> InitializeAsync()
    {
        try
        {
            Instance = this;
            var host = new SceneObject("GamePassUpdateEventProvider");
            host.KeepBetweenScenes();
            UpdateEventProvider = host.Add<UpdateEventProvider>();
            // The template has to be there first, as the player's save is loaded for it.
            await DataManager.InitializeAsync();
            await UserDataManager.InitializeAsync();
            await ReinitializeGamePass();
            ReloadHandler.Initialize(this);
            // Ties the regular check to the host object, so destroying that in ShutDownAsync also
            // ends the check.
            UpdateEventProvider.OnDestroyEvent += _availabilityChecker.StopRegularCheck;
            _availabilityChecker.StartRegularCheck(() => ReinitializeGamePass().DoNotAwait());
            return true;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            throw;
        }
    }

    /// <summary>Builds the pass anew from the template and the save that were loaded last.</summary>
    public Task ReinitializeGamePass() =>
        // A pass begun without knowing the player's save would overwrite it.
        Run(UserDataManager.LoadFailed ? GamePassDataObject.OfNoPass() : DataManager.GetData(), UserDataManager.GetData());

    /// <summary>Takes everything down, unsaved. When it is done another facade can be made.</summary>
    public async Task ShutDownAsync()
    {
        // Unhooked first, so that no reload or newly built stage reaches a facade that is being
        // taken down.
        ReloadHandler.Cleanup();
        (GamePassRunner as GamePassRunner)?.Cleanup();
        UnbindUIMediator();
        UnbindAnalyticsController();
        UpdateEventProvider.Object.Destroy();
        while (UpdateEventProvider.Exists()) await Task.Yield();
        // Cleared only when the provider is really gone, because destroying it may take effect
        // later than the call.
        Instance = null;
    }

    public IGamePassState? GetCurrentState() => GamePassRunner.CurrentGamePass?.GetState();

    public void OnGamePassStateChanged(bool critical)
    {
        // The save is started but not awaited, so listeners may hear of a state before it is
        // stored.
        UserDataManager.SaveUserData(critical).DoNotAwait();
        // Without a current pass there is nothing to publish.
        if (GetCurrentState() is { } state) OnGamepassStateUpdated?.Invoke(state);
    }

    public void OnReload() => TaskObjectsMediator?.OnReload();

    /// <summary>
    /// Unbind the earlier mediator before binding another: only the latest is remembered, and the
    /// earlier one would stay subscribed.
    /// </summary>
    public void BindUIMediator(IGamePassUIMediator mediator)
    {
        UIMediator = mediator;
        OnGamepassStateUpdated += mediator.OnOnGamepassStateUpdated;
    }

    public void UnbindUIMediator()
    {
        if (UIMediator is not null) OnGamepassStateUpdated -= UIMediator.OnOnGamepassStateUpdated;
        UIMediator = null;
    }

    public void BindAnalyticsController(IGamePassAnalyticsController controller)
    {
        AnalyticsController = controller;
        OnGamepassStateUpdated += controller.OnGamepassStateUpdated;
    }

    public void UnbindAnalyticsController()
    {
        // Unsubscribes while the reference is still there, since it is needed to name the handler.
        if (AnalyticsController is not null) OnGamepassStateUpdated -= AnalyticsController.OnGamepassStateUpdated;
        AnalyticsController = null;
    }

    /// <summary>
    /// Sets a reference and subscribes to nothing, so it needs no matching unbind; the same goes
    /// for the rewards.
    /// </summary>
    public void BindTasksMediator(ITaskObjectsMediator mediator) => TaskObjectsMediator = mediator;

    public void BindRewardsMediator(IRewardObjectsMediator mediator) => RewardObjectsMediator = mediator;

    /// <summary>
    /// Starts a pass from a template and a save; null user data means there is no progress to
    /// restore.
    /// </summary>
    private async Task Run(IGamePassDataObject template, IGamePassUserData? userData)
    {
        AnalyticsController!.Initialize();
        await GamePassRunner.Initialize(template, userData);
        // The runner may end up without a pass, and then there is nothing to listen to.
        if (GamePassRunner.CurrentGamePass is not { } pass) return;
        // Removing a handler that isn't there does nothing, but if the runner kept the same pass
        // this prevents a second subscription, which would save and publish each change twice.
        pass.GamePassStateChanged -= OnGamePassStateChanged;
        pass.GamePassStateChanged += OnGamePassStateChanged;
    }

    /// <summary>
    /// Gives ProcessState a type under which to keep the facade, in place of a static field.
    /// </summary>
    private sealed class State
    {
        public GamePassFacade? Instance;
    }
}
