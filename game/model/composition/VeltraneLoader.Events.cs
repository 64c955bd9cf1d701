/*
 * Registers the model's events and actions with the pools that the bus was built on.
 * RegisterEvents first resolves the shared services, then adds factories for the actions that take
 * services, then the types that need none, and last lets each FeatureSetup add its own. The
 * container must be fully bound beforehand, as LocalContext.Bind leaves it, because the services
 * are looked up at the start.
 */
using Services.Advertising;

namespace Veltrane;

public partial class VeltraneLoader
{
    /// <summary>
    /// Tells the bus how every event and action of the model is made. Those that need services get the ones that are
    /// bound now, for as long as the container lives.
    /// </summary>
    public void RegisterEvents()
    {
        // Resolved once into locals, which the factories below capture, so that making an action
        // needs no lookup in the container.
        var modifiers = Container.Resolve<IModifierManager>();
        var data = Container.Resolve<IStaticDataManager>();
        var rewards = Container.Resolve<IRewardManager>();
        var currencies = Container.Resolve<ICurrencyManager>();
        // Used only by NewStageAction.
        var difficulty = Container.Resolve<IDifficultyManager>();
        var timers = Container.Resolve<ITimerService>();
        var loader = Container.Resolve<ILoaderService>();
        var economy = Container.Resolve<IEconomy>();
        var bus = Container.Resolve<IActionManager>();
        var advertising = Container.Resolve<IAdvertisingManager>();
        var timedRewards = Container.Resolve<ITimedRewardsManager>();
        // Used only by LoadSharedContentAction.
        var conditions = Container.Resolve<IConditionManager>();
        var events = Container.Resolve<IEventContentManager>();
        // Used only by the two actions that claim event rewards.
        var calendar = Container.Resolve<IEventCalendar>();
        // This and the bank are resolved by class, because LocalContext binds them without an
        // interface.
        var trades = Container.Resolve<TradeService>();
        var bank = Container.Resolve<BankService>();
        var store = Container.Resolve<IStoreManager>();
        var collectors = Container.Resolve<ICollectorManager>();
        // The same object that LocalContext gave to the ActionManager; registering in another one
        // would leave the bus without these types.
        var pools = Container.Resolve<IEventPools>();

        // What is handed over is a factory and not an instance, since a pool may need several. An
        // action with constructor parameters belongs in this group.
        pools.AddEventToPool(() => new AscendAction(modifiers, data, rewards, economy, currencies, bus));
        // Takes the same six services in the same order as AscendAction, so a change to what
        // ascending needs may concern both lines.
        pools.AddEventToPool(() => new GrantAscendRewardsAction(modifiers, data, rewards, economy, currencies, bus));
        pools.AddEventToPool(() => new AutomateGeneratorAction(currencies));
        pools.AddEventToPool(() => new NewContentAction(currencies));
        pools.AddEventToPool(() => new NewStageAction(currencies, difficulty));
        // The type argument is written out because the factory makes a subclass. Left to
        // inference, the pool would be registered for AutoUnlockBuyGeneratorAction, and a request
        // for BuyGeneratorAction wouldn't find it.
        pools.AddEventToPool<BuyGeneratorAction>(() => new AutoUnlockBuyGeneratorAction(currencies, timers));
        pools.AddEventToPool(() => new ClaimGoalAction(rewards, currencies, bus));
        pools.AddEventToPool(() => new CollectFromGeneratorAction(currencies, economy, timers));
        pools.AddEventToPool(() => new IncrementGeneratorUnitAction(currencies, economy, rewards, bus));
        // Loading content touches nearly every service. The timed rewards, trades, bank, store and
        // collectors are resolved above for this action alone.
        pools.AddEventToPool(() => new LoadContentAction(
            currencies, loader, modifiers, rewards, advertising, timedRewards, events, bus, trades, bank, store, collectors));
        pools.AddEventToPool(() => new LoadSharedContentAction(loader, conditions));
        pools.AddEventToPool(() => new LoadStageAction(loader, modifiers, currencies));
        pools.AddEventToPool(() => new UpgradeCurrencyAction(currencies));
        pools.AddEventToPool(() => new IncrementTimedBoostAction(timers));
        pools.AddEventToPool(() => new MakeExchangeAction(currencies));
        pools.AddEventToPool(() => new GrantTimedRewardsAction(rewards, currencies, bus));
        // Unlike GrantTimedRewardsAction, this and the next one also need the calendar.
        pools.AddEventToPool(() => new ClaimEventRewardsAction(rewards, currencies, bus, calendar));
        pools.AddEventToPool(() => new ClaimEventLeaderboardRewardsAction(rewards, currencies, bus, calendar));
        pools.AddEventToPool(() => new LoadAdvertisingAction(advertising));
        pools.AddEventToPool(() => new StoreCoolerRewardAction(rewards, currencies, bus));
        pools.AddEventToPool(() => new BuyCollectorPlayerAction(currencies, timers));
        pools.AddEventToPool(() => new CollectFromCollectorPlayerAction(currencies, timers, rewards));

        // From here on no factory is given, so nothing can be passed to the constructor. A type
        // that comes to need a service has to move up to the group with factories.
        pools.Add<CreateGoalAction>();
        pools.Add<NewUserAction>();
        pools.Add<SetContentAction>();
        pools.Add<PreClearContentEvent>();
        pools.Add<ClearContentAction>();
        pools.Add<ToggleBoostAction>();
        pools.Add<MilestoneCompleteEvent>();
        pools.Add<ClearEventSaveDataAction>();
        pools.Add<EventRewardsClaimedEvent>();
        pools.Add<AscensionRewardsGrantedEvent>();
        pools.Add<StageSelectedEvent>();
        // The store's tiles redraw on this event: BuyUpgradeCurrencyOption checks affordability,
        // and BuyTimedCardModal reads its price again.
        pools.Add<CurrencyChangedEvent>();
        pools.Add<CurrencyManuallySprayedEvent>();
        pools.Add<CurrencyObtainedEvent>();
        pools.Add<GeneratorStateChangedEvent>();
        pools.Add<GeneratorBeganEvent>();
        pools.Add<GeneratorPayoutChangedEvent>();
        pools.Add<GeneratorSpeedChangedEvent>();
        pools.Add<GeneratorUnitIncrementModeChangedEvent>();
        pools.Add<GoalProgressedEvent>();
        pools.Add<GoalClaimedEvent>();
        pools.Add<ModifierRegisteredEvent>();
        pools.Add<ModifierUnregisteredEvent>();
        pools.Add<ModifierIndexChangedEvent>();
        pools.Add<GeneratorUnitTargetHitEvent>();
        pools.Add<GeneratorUnitTargetHitRewardsGrantedEvent>();
        pools.Add<RewardGrantedEvent>();
        pools.Add<MilestoneProgressEvent>();
        pools.Add<AscensionAvailableEvent>();
        pools.Add<AscensionStartedEvent>();
        pools.Add<AscensionRewardsCollected>();
        pools.Add<AscensionEndedEvent>();
        pools.Add<StageBeganEvent>();
        pools.Add<StaticDataAddedEvent>();
        pools.Add<VisualDataAddedEvent>();
        pools.Add<ConditionMetEvent>();
        pools.Add<TimedRewardAvailableEvent>();
        // Three separate types, each with its own entry: registering one doesn't cover the other
        // two.
        pools.Add<OfflineProgressEvent>();
        pools.Add<OfflineProgressEventBefore>();
        pools.Add<OfflineProgressEventAfter>();
        pools.Add<ContentInitializedEvent>();
        pools.Add<ExceptionEvent>();
        pools.Add<CurrencyDisplayChangedEvent>();
        pools.Add<LoadEventAction>();
        pools.Add<UnloadEventAction>();
        pools.Add<EventCalendarItemStateChangedEvent>();
        pools.Add<EventCalendarItemEndedEvent>();
        pools.Add<EventCalendarItemSetEvent>();
        pools.Add<EventCalendarItemClearedEvent>();
        // Makes StoreTimedCardsSet replace its cards and an open BuyTimedCardModal close.
        pools.Add<TimedCurrencySetRefreshedEvent>();
        pools.Add<EventCalendarItemNotSupportedEvent>();
        pools.Add<TradeOfferedEvent>();
        pools.Add<TradeAcceptedEvent>();
        pools.Add<CurrencyUnlockedEvent>();
        pools.Add<PlotpointLoadProgressEvent>();
        pools.Add<ShowRatingPromptEvent>();
        pools.Add<CollectorInitializedEvent>();
        pools.Add<CollectorStateChangedEvent>();
        pools.Add<CollectorPayoutChangedEvent>();
        pools.Add<CollectorSpeedChangedEvent>();
        pools.Add<TimeSkipEvent>();
        pools.Add<DeepLinkEventButtonInvocationEvent>();
        pools.Add<BuyTimedCurrencyEvent>();
        pools.Add<OnLoadingCompleteEvent>();
        pools.Add<OnGamePassInitializedEvent>();
        pools.Add<OnDoStartCompleteEvent>();
        pools.Add<DeepLinkEventMonitorCompleteEvent>();

        // Features come last, when the model's own types are registered, and in order of their
        // type names. They get the container because the locals above are out of their reach. The
        // FeatureSetup objects are created once and shared, so one that stored a service from this
        // container would carry it into the next composition.
        foreach (FeatureSetup feature in FeatureSetup.All) feature.RegisterEvents(pools, Container);
    }
}
