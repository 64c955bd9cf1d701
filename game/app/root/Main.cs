/*
 * Builds one container in OnCreated, step by step, and hands it to the loaders, user service and
 * console that share it. From then on the engine's hooks drive it: frames, pauses, focus changes
 * and quitting ask for saves, and leaving also pushes the leaderboard and schedules reminders.
 * Most of that waits for IsGameLoaded. OnDestroyed detaches the handlers and takes the services
 * down.
 */
using Core.Analytics;
using Core.Auth;
using Core.Services.EventLeaderboards;
using Features.GamePass;
using Server;
using Services;
using Services.AssetBundles;
using Services.Images;
using Services.Notifications;
using Services.SupportDesk;
using UI;
using Veltrane;
using Vuxo.Audio;

namespace Core;

/// <summary>
/// The root of the application, on the main scene's root object: composes the services around the model when the scene is
/// loaded, lets progress be saved while the game runs, and cleans up with the scene.
/// </summary>
public partial class Main : Component
{

    /// <summary>
    /// Empty until CreateContainer replaces it, so the hooks can query it even if the start failed
    /// early.
    /// </summary>
    private DependencyContainer _container = new();
    private PexilInstallAnalytics _installAnalytics = null!;
    /// <summary>
    /// Stays null if the start failed before the manager was bound, hence the null checks at its
    /// uses.
    /// </summary>
    private EventLeaderboardsManager? _leaderboardsManager;

    private static bool IsGameLoaded => PexilLoader.Instance.IsLoaded;

    protected override void OnCreated()
    {
        LoadingAnalytics.Instance.CompleteStep("main_start");
        _installAnalytics = PexilInstallAnalytics.Instance;
        // Each step relies on the ones before, so the first failure skips the rest. It is logged,
        // reported and shown to the player, and the method then carries on below.
        try
        {
            PlayerSaveState.Instance.Reset();
            CreateContainer();
            AddComponents();
            AddServices();
            InitializeServices();
            RegisterEvents();
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            LoadingAnalytics.Instance.LogErrorEvent(failure);
            StaticErrorDisplay.Instance.ShowError("Oops! Something went wrong.", "Exception in main loading");
        }
        _leaderboardsManager = _container.TryResolveNullable<EventLeaderboardsManager>();
        // Attached outside the try block, so they are in place after a failed start too and
        // OnDestroyed has something to detach.
        StandIns.PageClosed += OnPageClosed;
        App.SessionEnding += OnSessionEnding;
    }

    protected override void OnFrame()
    {
        // Asked for in every frame with neither flag set; what comes of it is up to the saver.
        RequestSave(immediately: false, critical: false);
        _leaderboardsManager?.Update();
        _installAnalytics.Update();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!IsGameLoaded) return;
        // A machine that falls asleep takes no focus away before.
        if (paused) PushLeaderboardOnLeaving();
        _container.TryResolveNullable<OfflineActivityTracker>()?.OnApplicationPaused(paused);
        // Going into a pause asks for an immediate, critical save; coming back makes the same
        // plain request as a frame does.
        RequestSave(immediately: paused, critical: paused);
    }

    protected override void OnAppFocused(bool focused)
    {
        // Taken back on return whether or not the game has loaded.
        if (focused) GamePassPassiveNotifications.TakeBackUnshown();
        if (!focused && IsGameLoaded)
        {
            RequestSave(immediately: true, critical: false);
            PushLeaderboardOnLeaving();
        }
        // The pattern also fails when there is no saved data, so a player who hasn't accepted the
        // prompt gets no reminders.
        if (!focused && NotificationPromptSaveData.Instance is { IsAccepted: true })
        {
            // The order matters for the lapsed reminders: the second call fills the queue that the
            // third empties.
            ScheduleNotifications();
            ScheduleLapsedNotifications();
            ProcessLapsedNotifications();
            _container.TryResolveNullable<GamePassPassiveNotifications>()?.ScheduleGamePassPassiveNotification();
        }
        // Set on gaining and on losing focus alike, as seconds without decimals.
        HostedAnalytics.SetUserProperty("LastActiveSessionTS", TimerUtil.Now.ToString("F0"));
    }

    protected override void OnAppQuit()
    {
        // A game that never finished loading quits without saving or pushing anything.
        if (!IsGameLoaded) return;
        GamePassPassiveNotifications.TakeBackUnshown();
        RequestSave(immediately: true, critical: true);
        // Quitting has a setting of its own, apart from the one PushLeaderboardOnLeaving checks.
        // The push isn't awaited.
        if (PexilRemoteConfig.Instance.EventLeaderboardPushOnQuit) _leaderboardsManager?.PushLeaderboard().DoNotAwait();
        UpdateZuvivirzData().DoNotAwait();
        Preferences.SetNumber(UI.OfferWallMap.AnalyticsSentKey, 0);
    }

    protected override void OnDestroyed()
    {
        // Detached first, so that a page closed during the teardown no longer asks for a save.
        StandIns.PageClosed -= OnPageClosed;
        App.SessionEnding -= OnSessionEnding;
        PexilLoader loader = PexilLoader.Instance;
        // The next start has a stage and a session of its own: these must no longer hear when the player comes and goes.
        PexilLoader.Guard(loader.EndStage);
        loader.SafeCleanup<ISessionManager>();
        loader.CleanupOthers();
        VisualDataManager.Instance.Cleanup();
        VeltraneLoader.Instance.UnloadServices();
        loader.SafeCleanup<IAssetManager>();
        loader.SafeCleanup<NewsFeatureService>();
    }

    /// <summary>What a page pays comes with the answer to a save, and at once the player still knows what it is for.</summary>
    private static void OnPageClosed(Uri address) => RequestSave(immediately: true, critical: true);

    private static void OnSessionEnding() => RequestSave(immediately: true, critical: true);

    private static void RequestSave(bool immediately, bool critical) =>
        UserService.Instance.UserSaver.RequestSave(immediately, critical).DoNotAwait();

    /// <summary>
    /// Serves both pausing and losing focus, so one departure that triggers both hooks comes
    /// through here twice.
    /// </summary>
    private void PushLeaderboardOnLeaving()
    {
        if (PexilRemoteConfig.Instance.EventLeaderboardPushOnLoseFocus) _leaderboardsManager?.PushLeaderboard().DoNotAwait();
    }

    private void CreateContainer()
    {
        Object.Add<ZuvirevizurozasManager>();
        Object.Add<EngineEventListener>();
        // The context's container replaces the empty one, and the later steps add to it. It has to
        // bring the bus, the calendar and the event pools, which are resolved below but not bound
        // in this class.
        _container = Get<IContext>()!.Bind();
    }

    /// <summary>
    /// Must run before AddServices, which resolves the stats, asset manager and image downloader
    /// bound here.
    /// </summary>
    private void AddComponents()
    {
        _container.Bind(GetInChildren<ScreenManager>()!);
        _container.Bind(Object.Add<ActionLayer>());
        _container.Bind(Object.Add<EntityStats>());
        _container.Bind(Object.Add<WelcomeBack>());
        _container.Bind(Get<ContentLoader>()!);
        _container.Bind<IAssetManager>(new SceneObject("AssetManager").Add<AssetManager>());
        _container.Bind<IImageDownloader>(Object.Add<WebImageDownloader>());
    }

    /// <summary>
    /// The dependencies are resolved up front, so a missing one stops the start before any service
    /// is made. The services that take the bus share this one instance.
    /// </summary>
    private void AddServices()
    {
        var bus = _container.Resolve<IActionManager>();
        var calendar = _container.Resolve<IEventCalendar>();
        var assets = _container.Resolve<IAssetManager>();
        var images = _container.Resolve<IImageDownloader>();
        var stats = _container.Resolve<EntityStats>();

        _container.Bind<ISocial>(new Social(stats));
        _container.Bind(new EventPreviewDataLoader(bus, calendar, assets, images));
        _container.Bind<ISessionManager>(new SessionManager(bus));
        _container.Bind<IZuvivirUpdater>(new ZuvivirUpdater(bus));
        _container.Bind(new PlayerSaveCleaner(bus));
        // Gets the whole container rather than single services; OnCreated later looks this object
        // up to update it in each frame.
        _container.Bind(new EventLeaderboardsManager(_container));
        _container.Bind(HelpshiftManager.GetInstance());
        _container.Bind(new NewsFeatureService());
        _container.Bind(new GamePassPassiveNotifications());
        _container.Bind(new CouponSaleService());
    }

    /// <summary>
    /// Runs once everything is bound, since the receivers get the container itself or services out
    /// of it.
    /// </summary>
    private void InitializeServices()
    {
        // The loader comes first: loading stages find their services through its container.
        PexilLoader.Instance.Initialize(_container);
        Sounds.Initialize();
        Sounds.LoadAudioBank(GameSettings.Instance.DefaultAudioBank);
        UserService.Instance.Initialize(_container);
        var screens = _container.Resolve<ScreenManager>();
        _container.Resolve<ContentLoader>().Initialize(
            _container.Resolve<IActionManager>(), screens, _container.Resolve<IAssetManager>(),
            _container.Resolve<IEventCalendar>(), _container.Resolve<EntityStats>());
        VeltraneLoader.Instance.Initialize(_container);
        // Needs the ISocial that AddServices has bound.
        AuthManager.Instance.Initialize(screens, _container.Resolve<ISocial>());
        MobileConsole.GiveCommand.Initialize(_container);
    }

    /// <summary>
    /// Gives the pools a factory for each of these event types, so that the bus can hand them out
    /// through GetEvent.
    /// </summary>
    private void RegisterEvents()
    {
        VeltraneLoader.Instance.RegisterEvents();
        var pools = _container.Resolve<IEventPools>();
        pools.AddEventToPool(() => new EventPreviewLoadedEvent());
        pools.AddEventToPool(() => new LoadStageCompleteEvent());
        pools.AddEventToPool(() => new NewSessionEvent());
    }

    /// <summary>Lets the server refresh the mailing list's record of a player who is on it.</summary>
    private static async Task UpdateZuvivirzData()
    {
        // Only a player who has completed the mailing list offer is on it; for the others no
        // request goes out.
        if (!PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData.CompletedOffers.Contains("mailing_list")) return;
        try
        {
            // The request has no body and its answer is dropped. Being offline passes silently,
            // other failures are logged.
            await HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/email/update", "POST", bodyObject: null), 0);
        }
        catch (HTTPRequestNetworkFailureException)
        {
            // Offline. The next session sends it again.
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
        }
    }
}
