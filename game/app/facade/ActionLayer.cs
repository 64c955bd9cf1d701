using Veltrane;

namespace Core;

/// <summary>
/// Passes on to the screens what happens in the model: one list of callbacks for each kind of news, which screens join and leave.
/// What a callback is given is only good during the call. Some lists the application itself raises.
/// </summary>
public class ActionLayer : Component
{
    public Action<GoalEvent>? OnGoalEvent;
    public Action<CreateGoalAction>? OnGoalStarted;
    public Action<GoalProgressedEvent>? OnGoalProgress;

    /// <summary>The player took a goal's reward.</summary>
    public Action<ClaimGoalAction>? OnGoalComplete;

    public Action<GeneratorEvent>? OnGeneratorEvent;
    public Action<GeneratorBeganEvent>? OnGeneratorBegan;

    /// <summary>More units were bought; the first unit, which opens the business, is no news here.</summary>
    public Action<IncrementGeneratorUnitAction>? OnGeneratorIncrementUnitAction;

    public Action<GeneratorPayoutChangedEvent>? OnGeneratorPayoutChanged;
    public Action<GeneratorSpeedChangedEvent>? OnGeneratorSpeedChanged;
    public Action<GeneratorStateChangedEvent>? OnGeneratorStateChanged;

    /// <summary>A business now runs by itself.</summary>
    public Action<AutomateGeneratorAction>? OnAutomateGeneratorAction;

    /// <summary>The card that rose by a level.</summary>
    public Action<IUpgradeableCurrency>? OnCurrencyUpgraded;

    /// <summary>The amount of any currency changed.</summary>
    public Action<CurrencyEvent>? OnCurrencyEvent;

    /// <summary>The amount of cash changed.</summary>
    public Action<CurrencyEvent>? OnSoftCurrencyEvent;

    /// <summary>The amount of the soft currency changed, with which upgrades are paid.</summary>
    public Action<CurrencyEvent>? OnUpgradeCurrencyEvent;

    public Action<CurrencyEvent>? OnHardCurrencyEvent;
    public Action<CurrencyChangedEvent>? OnCurrencyChanged;

    /// <summary>The player has a currency for the first time.</summary>
    public Action<CurrencyObtainedEvent>? OnCurrencyUnlocked;

    public Action<ModifierRegisteredEvent>? OnModifierAdded;
    public Action<ModifierIndexChangedEvent>? OnModifierIndexChanged;
    public Action<ModifierUnregisteredEvent>? OnModifierRemoved;

    public Action<OfferwallAvailabilityChangedEvent>? OnOfferwallAvailabilityChangedEvent;
    public Action<OfferwallClosedEvent>? OnOfferwallClosedEvent;
    public Action<RewardedVideoAvailabilityChangedEvent>? OnRewardedVideoAvailabilityChangedEvent;
    public Action<RewardedVideoWatchedEvent>? OnRewardedVideoWatchedEvent;

    public Action<ClaimEventRewardsAction>? OnEventRewardsClaimed;
    public Action<MilestoneProgressEvent>? OnMilestoneProgress;

    /// <summary>Raised by the screen manager, like <see cref="OnModalShown"/>.</summary>
    public Action<ScreenChangedEvent>? OnScreenChanged;

    public Action<ModalShownEvent>? OnModalShown;

    /// <summary>The player bought a time skip. The store raises it before the model hears of the skip.</summary>
    public Action<TimeSkipEvent>? OnTimeSkipPurchased;

    public Action<AscensionRewardData>? OnAscendAction;

    /// <summary>Take the listeners off the model's bus again.</summary>
    private Action[] _unsubscribe = [];

    /// <summary>Begins to pass on what happens in the model; called at every load of a stage.</summary>
    public void Initialize(DependencyContainer container)
    {
        Unsubscribe();
        var bus = container.Resolve<IActionManager>();
        _unsubscribe =
        [
            bus.SubscribeEventListener<GoalEvent>(news => OnGoalEvent?.Invoke(news)),
            bus.SubscribeEventListener<CreateGoalAction>(news => OnGoalStarted?.Invoke(news)),
            bus.SubscribeEventListener<GoalProgressedEvent>(news => OnGoalProgress?.Invoke(news)),
            bus.SubscribeEventListener<ClaimGoalAction>(news => OnGoalComplete?.Invoke(news)),

            bus.SubscribeEventListener<GeneratorEvent>(news => OnGeneratorEvent?.Invoke(news)),
            bus.SubscribeEventListener<GeneratorBeganEvent>(news => OnGeneratorBegan?.Invoke(news)),
            bus.SubscribeEventListener<IncrementGeneratorUnitAction>(TellUnitsBought),
            bus.SubscribeEventListener<GeneratorPayoutChangedEvent>(news => OnGeneratorPayoutChanged?.Invoke(news)),
            bus.SubscribeEventListener<GeneratorSpeedChangedEvent>(news => OnGeneratorSpeedChanged?.Invoke(news)),
            bus.SubscribeEventListener<GeneratorStateChangedEvent>(news => OnGeneratorStateChanged?.Invoke(news)),
            bus.SubscribeEventListener<AutomateGeneratorAction>(news => OnAutomateGeneratorAction?.Invoke(news)),

            bus.SubscribeEventListener<UpgradeCurrencyAction>(news => OnCurrencyUpgraded?.Invoke(news.upgradeableCurrency)),
            bus.SubscribeEventListener<CurrencyChangedEvent>(news => TellAmountChanged(news, container.Resolve<EntityStats>())),
            bus.SubscribeEventListener<CurrencyChangedEvent>(news => OnCurrencyChanged?.Invoke(news)),
            bus.SubscribeEventListener<CurrencyObtainedEvent>(news => OnCurrencyUnlocked?.Invoke(news)),

            bus.SubscribeEventListener<ModifierRegisteredEvent>(news => OnModifierAdded?.Invoke(news)),
            bus.SubscribeEventListener<ModifierIndexChangedEvent>(news => OnModifierIndexChanged?.Invoke(news)),
            bus.SubscribeEventListener<ModifierUnregisteredEvent>(news => OnModifierRemoved?.Invoke(news)),

            bus.SubscribeEventListener<OfferwallAvailabilityChangedEvent>(news => OnOfferwallAvailabilityChangedEvent?.Invoke(news)),
            bus.SubscribeEventListener<OfferwallClosedEvent>(news => OnOfferwallClosedEvent?.Invoke(news)),
            bus.SubscribeEventListener<RewardedVideoAvailabilityChangedEvent>(news => OnRewardedVideoAvailabilityChangedEvent?.Invoke(news)),
            bus.SubscribeEventListener<RewardedVideoWatchedEvent>(news => OnRewardedVideoWatchedEvent?.Invoke(news)),

            bus.SubscribeEventListener<ClaimEventRewardsAction>(news => OnEventRewardsClaimed?.Invoke(news)),
            bus.SubscribeEventListener<MilestoneProgressEvent>(news => OnMilestoneProgress?.Invoke(news)),
        ];
    }

    /// <summary>
    /// Stops listening, and lets go of all who follow the running stage. Who follows screens, dialogs, videos or upgraded cards
    /// stays until it leaves by itself.
    /// </summary>
    public void Cleanup()
    {
        Unsubscribe();
        OnGoalEvent = null;
        OnGoalStarted = null;
        OnGoalProgress = null;
        OnGoalComplete = null;
        OnGeneratorEvent = null;
        OnGeneratorBegan = null;
        OnGeneratorIncrementUnitAction = null;
        OnGeneratorPayoutChanged = null;
        OnGeneratorSpeedChanged = null;
        OnGeneratorStateChanged = null;
        OnAutomateGeneratorAction = null;
        OnCurrencyEvent = null;
        OnSoftCurrencyEvent = null;
        OnUpgradeCurrencyEvent = null;
        OnHardCurrencyEvent = null;
        OnCurrencyChanged = null;
        OnCurrencyUnlocked = null;
        OnModifierAdded = null;
        OnModifierIndexChanged = null;
        OnModifierRemoved = null;
        OnTimeSkipPurchased = null;
        OnEventRewardsClaimed = null;
        OnMilestoneProgress = null;
    }

    private void Unsubscribe()
    {
        foreach (Action unsubscribe in _unsubscribe) unsubscribe();
        _unsubscribe = [];
    }

    private void TellUnitsBought(IncrementGeneratorUnitAction action)
    {
        if (action.generator.generatorSavedData.generatorUnit != 1) OnGeneratorIncrementUnitAction?.Invoke(action);
    }

    private void TellAmountChanged(CurrencyEvent news, EntityStats stats)
    {
        OnCurrencyEvent?.Invoke(news);
        Action<CurrencyEvent>? role = news.currency == stats.GameCurrency ? OnSoftCurrencyEvent
            : news.currency == stats.SoftCurrency ? OnUpgradeCurrencyEvent
            : news.currency == stats.HardCurrency ? OnHardCurrencyEvent
            : null;
        role?.Invoke(news);
    }
}
