/*
 * Builds the services by hand and binds them in one container, which Bind returns. Services that
 * others need are first made as locals, so that their constructors and the container share the
 * same instances. Bind also keeps the bus in a field, through which the focus and pause callbacks
 * queue their events. The listener, the plot points and one manager are components that must
 * already sit on the same object.
 */
using Core.Auth;
using Services.Advertising;
using Services.Notifications;

namespace Veltrane;

/// <summary>
/// Composes the model: one container with every service, in the order in which they need each other.
/// It sits on the application's root object, beside the engine's listener, the notifications and the tutorials.
/// </summary>
public class LocalContext : Component, IContext
{
    /// <summary>
    /// Null until Bind has run; Tell drops its events until then.
    /// </summary>
    private IActionManager? _actionManager;

    public DependencyContainer Bind()
    {
        var container = new DependencyContainer();
        var relay = Get<EngineEventListener>()!;
        // The bus is built on these pools, and the same instance is bound below, so that events
        // registered through IEventPools reach this bus.
        var pools = new EventPools();
        var bus = new ActionManager(pools);
        var timers = new TimerService(relay);
        var modifiers = new ModifierManager(bus);
        var currencies = new UpgradeableCurrencyManager(bus);
        var economy = new Economy(currencies, modifiers, bus);
        var rewards = new RewardManager(bus);
        var events = new EventContentManager(bus);
        var projections = new ProjectionCalculator();
        // Needs the economy, bus, calculator, timers and modifiers, so it comes after all of them.
        var projectionService = new ProjectionService(economy, bus, projections, timers, modifiers);

        container.Bind<IEngineEventListener>(relay);
        container.Bind<IDifficultyManager>(new DifficultyManager());
        container.Bind<IEventPools>(pools);
        container.Bind<IActionManager>(_actionManager = bus);
        container.Bind<ICharacterManager>(new CharacterManager(bus));
        container.Bind<IStaticDataManager>(new StaticDataManager(bus));
        container.Bind<ITimerService>(timers);
        container.Bind<IModifierManager>(modifiers);
        container.Bind<ICurrencyManager>(currencies);
        container.Bind<IEconomy>(economy);
        container.Bind<ICollectorEconomy>(new CollectorEconomy(modifiers));
        container.Bind<ICollectorManager>(new CollectorManager());
        container.Bind<IRewardManager>(rewards);
        container.Bind<IAdvertisingManager>(new AdvertisingManager(bus, relay));
        container.Bind<IZuvirevizurozasManager>(Get<ZuvirevizurozasManager>()!);
        container.Bind(new ConnectionChecker());
        container.Bind<ITimedRewardsManager>(new TimedRewardsManager(bus));
        container.Bind<IConditionManager>(new ConditionManager(bus));
        container.Bind<IEventContentManager>(events);
        container.Bind<IEventCalendar>(new EventCalendar(bus, relay, events, timers));
        // Bound under its own class, not an interface, so it has to be resolved as TradeService.
        container.Bind(new TradeService());
        container.Bind(new BankService());
        container.Bind<IStoreManager>(new StoreManager(bus, rewards));
        container.Bind<IProjectionCalculator>(projections);
        container.Bind(projectionService);
        // Receives the container itself rather than single services, and can therefore look up
        // services by itself.
        container.Bind<ILoaderService>(new LoaderService(container));
        container.Bind(new OfflineActivityTracker(bus, relay, timers, economy, events, modifiers, projectionService));

        var plotPoints = Get<PlotPointContext>()!;
        // Comes after the bindings above, so that they can be resolved from the container it is
        // given.
        plotPoints.Bind(container);
        container.Bind(plotPoints);
        return container;
    }

    protected override void OnAppFocused(bool focused) => Tell(new GameFocusChangedEvent { focused = focused });

    protected override void OnAppPaused(bool paused) => Tell(new GamePausedEvent { isPaused = paused });

    /// <summary>
    /// Engine callbacks can arrive before the bus exists, and such a notice is lost, not kept for
    /// later.
    /// </summary>
    private void Tell(IPooledEvent notice) => _actionManager?.QueueEvent(notice);
}
