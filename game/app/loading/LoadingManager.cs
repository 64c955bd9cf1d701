using System.Collections;
using Core.Analytics;
using Core.Loading.BootLoading;
using Core.Loading.GamePassLoading;
using Core.LoadingSequence;
using Core.Utils;
using Server;
using UI.Screens;
using Veltrane;

namespace Core.Loading;

/// <summary>Drives the start of the game, from the loading scene until it can be played, and shows how far it is.</summary>
public class LoadingManager : Component
{
    /// <summary>The scene that holds it. Loading that starts the game anew, from what was saved.</summary>
    public const string SceneName = "scene_loading";

    private const string GameLoadingKey = "GameLoading";
    private const string ApplicationQuittingKey = "ApplicationQuitting";
    private const string EXISTING_USER = "auth_existing_user";
    private const float HideDelay = 0.25f;

    [Authored]
    private LoadingScreen? _loadingScreen;

    private BootLoader? _bootLoader;

    /// <summary>Nothing calls it: whether somebody has played here is told by the last player's id.</summary>
    public static void EstablishUserOnThisDevice()
    {
        Preferences.SetNumber(EXISTING_USER, 1);
        Preferences.Save();
    }

    public static bool IsNewUser() => !Preferences.Has(EXISTING_USER) && !Preferences.Has(UserService.LAST_KNOWN_USER_ID);

    /// <summary>The whole start. A failure is shown to the player.</summary>
    public async Task Initialize()
    {
        Trace("INIT");
        try
        {
            SetUpProcess();
            StartAnalytics();
            await StartBootLoaderAsync();
            await NextFrame();
            OnLoadingComplete();
        }
        catch (Exception failure)
        {
            Trace("INIT:EXC");
            new LoadingSequenceExceptionHandler(this).HandleException(failure);
        }
    }

    /// <summary>Stops the start of the game and loads a scene. Works also when this manager is gone already.</summary>
    public async Task LoadSceneAsync(string sceneName, bool additive)
    {
        try
        {
            if (_bootLoader is not null) await _bootLoader.CancelAsync();
        }
        catch (Exception failure)
        {
            Report(failure);
        }
        await Scenes.Load(sceneName, additive);
    }

    /// <summary>Opens the developers' terminal, where there is one.</summary>
    public void AddDebugTerminal()
    {
        if (Templates.Has("Terminal")) Templates.Get("Terminal").Create();
    }

    protected override void OnCreated() => Initialize().DoNotAwait();

    protected override void OnDestroyed()
    {
        App.KeepsScreenOn = false;
        _bootLoader?.CancelAsync().DoNotAwait();
    }

    protected override void OnAppQuit() => Debug.SetAttribute(ApplicationQuittingKey, "true");

    private static void SetUpProcess()
    {
        Debug.SetAttribute(GameLoadingKey, "true");
        Debug.SetAttribute(ApplicationQuittingKey, "false");
        HTTPClient.Initialize(GamePlatformSettings.Instance.GameServer);
        ApplicationEx.targetFrameRate = 30;
        App.KeepsScreenOn = true;
    }

    private static void StartAnalytics()
    {
        try
        {
            PexilInstallAnalytics.Instance.Initialize();
            if (GoogleTestLab.IsInTestLab) HostedAnalytics.Service.CollectionEnabled = false;
        }
        catch (Exception failure)
        {
            Debug.LogError($"The install analytics did not start: {failure}");
        }
        StartHostedGameServices().DoNotAwait();
        Trace("INIT:BOLONEXT");
        LoadingAnalytics.Instance.StartFirstStep(IsNewUser() ? "NewUserAppLaunch" : "ReturningUserAppLaunch");
        if (ProcessState.Of<State>().HasOpened) return;
        ProcessState.Of<State>().HasOpened = true;
        AnalyticsMediator.Instance.FireEvent(platform => platform.OnAppOpen(), allowQueueing: true);
    }

    private static async Task StartHostedGameServices()
    {
        try
        {
            await PlatformWork.Run("hosted services: initialize", () => HostedServices.Service.InitializeAsync("production"));
            Trace("INIT:HOSTED");
        }
        catch (Exception failure)
        {
            Trace("INIT:HOSTED:EXC");
            Debug.LogException(failure);
        }
    }

    private static void Trace(string step) => SmartLogger.Log("LoadMgr:" + step, SmartLoggerTags.LOAD_SPIKE);

    private static void Report(Exception failure)
    {
        LoadingAnalytics.Instance.LogErrorEvent(failure);
        Debug.LogException(failure);
    }

    private Task StartBootLoaderAsync()
    {
        Trace("StBoLoAs");
        var runner = Object.Add<CoroutineRunner>();
        _bootLoader = new BootLoader(runner, cancellationTokenSource: null);
        _bootLoader.Initialize(new LoadingContext().Bind());
        _bootLoader.OnLoadingStageProgress += OnLoadingProgress;
        Trace("StBoLoAs:LoAs");
        return _bootLoader.LoadAsync();
    }

    private Task NextFrame()
    {
        var reached = new TaskCompletionSource();
        IEnumerator Steps()
        {
            yield return null;
            reached.SetResult();
        }
        StartRoutine(Steps());
        return reached.Task;
    }

    private void OnLoadingProgress(float progressPercent, LoadingStage loadingStage)
    {
        try
        {
            if (_loadingScreen.Exists()) _loadingScreen!.SetProgress(progressPercent, loadingStage);
        }
        catch (Exception failure)
        {
            Report(failure);
        }
    }

    private void OnLoadingComplete()
    {
        Debug.Log("Brindlewick is ready.");
        StartRoutine(HideLoadingScreen());
        var bus = PexilLoader.Instance.DependencyContainer!.Resolve<IActionManager>();
        bus.QueueEvent(bus.GetEvent<OnLoadingCompleteEvent>());
        new GamePassLoadingStage("GamePassLoading in LoadingManager after loading complete").LoadAsync(CancellationToken.None).DoNotAwait();
    }

    private IEnumerator HideLoadingScreen()
    {
        yield return new WaitSeconds(HideDelay);
        Debug.SetAttribute(GameLoadingKey, "false");
        _loadingScreen?.Object.Destroy();
        _loadingScreen = null;
        Object.SetActive(false);
    }

    private sealed class State
    {
        public bool HasOpened;
    }
}
