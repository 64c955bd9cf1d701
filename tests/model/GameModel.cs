/*
 * Builds the service container by hand and loads the services into it, in the order that they
 * depend on each other: save state, scene objects and bindings, then the loaders, and the screens
 * last. Derived classes reach the services through the properties, which resolve them anew at each
 * call and so see a later binding. The save and the loaders are shared instances, so only one
 * model can be in use at a time, and WriteSave writes whatever save is current.
 */
using System.Text.Json;
using Core;
using Core.Json;
using Services.Notifications;
using Veltrane;
using Vuxo.Audio;

namespace Tests;

/// <summary>
/// The game's model without screens: its services as the application composes and loads them. The save goes in and comes
/// out as the text that the game server keeps.
/// </summary>
internal class GameModel
{
    protected GameModel(string? save, Func<DependencyContainer, ILoaderService>? loader = null)
    {
        // Clears what an earlier model left in the shared state, so that without a save the player
        // starts afresh.
        PlayerSaveState.Instance.Reset();
        if (save is not null) PlayerSaveState.Instance.Root = JsonSerializer.Deserialize<PlayerSaveRoot>(save, JsonForms.Wire)!;
        PlayerSaveState.Instance.Initialized = true;
        var root = new SceneObject("Main");
        root.Add<EngineEventListener>();
        root.Add<ZuvirevizurozasManager>();
        var tutorials = new SceneObject("Tutorials");
        // Switched off before the controller is added, so that it sits on an inactive object from
        // the start.
        tutorials.SetActive(false);
        root.Add<PlotPointContext>().plotPointController = tutorials.Add<PlotPointController>();
        Container = root.Add<LocalContext>().Bind();
        Container.Bind(root.Add<ActionLayer>());
        Container.Bind(root.Add<EntityStats>());
        Container.Bind(Lantern.Templates.Get("Screens").Create<ScreenManager>());
        // The factory runs once the other bindings are there, so it may resolve them, and before
        // the loaders are initialized with the container.
        if (loader is not null) Container.Bind(loader(Container));
        PexilLoader.Instance.Initialize(Container);
        Sounds.Initialize();
        Sounds.LoadAudioBank(GameSettings.Instance.DefaultAudioBank);
        VeltraneLoader.Instance.Initialize(Container);
        VeltraneLoader.Instance.RegisterEvents();
        Container.Resolve<IEventPools>().AddEventToPool(() => new LoadStageCompleteEvent());
        VeltraneLoader.Instance.LoadServices();
        // Some of the model opens dialogs.
        Container.Resolve<ScreenManager>().EarlyInitalize(Container);
    }

    /// <summary>Where the services are found by what isn't given them.</summary>
    public DependencyContainer Container { get; }

    public IActionManager Bus => Container.Resolve<IActionManager>();
    /// <summary>
    /// The cast throws if a test binds another kind of timer service.
    /// </summary>
    public TimerService Timers => (TimerService)Container.Resolve<ITimerService>();
    public IStaticDataManager Data => Container.Resolve<IStaticDataManager>();
    public IModifierManager Modifiers => Container.Resolve<IModifierManager>();
    public UpgradeableCurrencyManager Currencies => (UpgradeableCurrencyManager)Container.Resolve<ICurrencyManager>();
    public IEconomy Formulas => Container.Resolve<IEconomy>();
    public IRewardManager Rewards => Container.Resolve<IRewardManager>();
    public ProjectionService Projections => Container.Resolve<ProjectionService>();
    public OfflineActivityTracker Offline => Container.Resolve<OfflineActivityTracker>();

    public static string WriteSave() => JsonSerializer.Serialize(PlayerSaveState.Instance.Root, JsonForms.Wire);
}
