/*
 * Loads the model's services and cleans them up, taking each one from the container that
 * Initialize stores. Initialize has to come first: without a container the first load throws,
 * while UnloadServices simply returns. Load lets an exception through, which ends the sequence
 * there. SafeLoad and SafeCleanup run their step through Guard, which hands errors to the loading
 * analytics.
 */
using Core;
using Core.Analytics;
using Core.Auth;
using Services.Advertising;
using Services.Notifications;

namespace Veltrane;

/// <summary>Starts and stops the services of the model, in a fixed order.</summary>
public partial class VeltraneLoader
{
    private DependencyContainer? _dependencyContainer;

    public static VeltraneLoader Instance => ProcessState.Of<VeltraneLoader>();

    private DependencyContainer Container => _dependencyContainer ?? throw new InvalidOperationException("The model isn't composed yet");

    public void Initialize(DependencyContainer container) => _dependencyContainer = container;

    /// <summary>Without the first services there is no game: their errors reach the caller. Later ones are reported, and the game goes on.</summary>
    public void LoadServices()
    {
        Load<ITimerService>();
        Load<IActionManager>();
        Load<IStaticDataManager>();
        Load<IModifierManager>();
        Load<ICurrencyManager>();
        Load<ICollectorManager>();
        Load<IEconomy>();
        Load<IRewardManager>();
        Load<IDifficultyManager>();
        Load<ILoaderService>();
        // The guard covers this step alone: the plain loads of ITimedRewardsManager and
        // IConditionManager further down still throw to the caller.
        SafeLoad<IZuvirevizurozasManager>();
        Load<ITimedRewardsManager>();
        Load<IConditionManager>();
        SafeLoad<ProjectionService>();
        SafeLoad<IEventCalendar>();
        SafeLoad<IEventContentManager>();
        SafeLoad<TradeService>();
        SafeLoad<BankService>();
        SafeLoad<OfflineActivityTracker>();
        SafeLoad<IStoreManager>();
        SafeLoad<IPlotPointService>();
    }

    public void UnloadServices()
    {
        // Tests the field, not Container, which would throw inside every guarded step below.
        if (_dependencyContainer is null)
            return;
        // Cleanup runs forward, not in reverse: the timer service, loaded first, is also cleaned
        // up first.
        SafeCleanup<ITimerService>();
        SafeCleanup<IActionManager>();
        SafeCleanup<IStaticDataManager>();
        SafeCleanup<IModifierManager>();
        SafeCleanup<ICurrencyManager>();
        SafeCleanup<ICollectorManager>();
        SafeCleanup<IEconomy>();
        SafeCleanup<IRewardManager>();
        SafeCleanup<IDifficultyManager>();
        SafeCleanup<ILoaderService>();
        SafeCleanup<IAdvertisingManager>();
        SafeCleanup<IZuvirevizurozasManager>();
        SafeCleanup<ConnectionChecker>();
        SafeCleanup<IConditionManager>();
        SafeCleanup<ProjectionService>();
        SafeCleanup<IEventCalendar>();
        SafeCleanup<IEventContentManager>();
        SafeCleanup<TradeService>();
        SafeCleanup<OfflineActivityTracker>();
        SafeCleanup<IStoreManager>();
        SafeCleanup<IPlotPointService>();
    }

    private void Load<T>() => Container.Service<T>().Load();

    /// <summary>
    /// Passing the whole Load puts the container lookup under the guard too, so a service that
    /// can't be resolved is handled like one that fails to load.
    /// </summary>
    private void SafeLoad<T>() => Guard(Load<T>);

    private void SafeCleanup<T>() => Guard(() => Container.Service<T>().Cleanup());

    private static void Guard(Action step) => PexilLoader.Guard(step, LoadingAnalytics.Instance.LogErrorEvent);
}
