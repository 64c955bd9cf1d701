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

    /// <summary>Begins to pass on what happens in the model; called at every load of a stage.</summary>
    public void Initialize(DependencyContainer container)
    {
        UndoAll();
        var bus = container.Resolve<IActionManager>();
        this.Listen<GoalEvent>(bus, news => OnGoalEvent?.Invoke(news));
        this.Listen<CreateGoalAction>(bus, news => OnGoalStarted?.Invoke(news));
        this.Listen<GoalProgressedEvent>(bus, news => OnGoalProgress?.Invoke(news));
        this.Listen<ClaimGoalAction>(bus, news => OnGoalComplete?.Invoke(news));

        this.Listen<GeneratorEvent>(bus, news => OnGeneratorEvent?.Invoke(news));
        this.Listen<GeneratorBeganEvent>(bus, news => OnGeneratorBegan?.Invoke(news));
        this.Listen<IncrementGeneratorUnitAction>(bus, TellUnitsBought);
        this.Listen<GeneratorPayoutChangedEvent>(bus, news => OnGeneratorPayoutChanged?.Invoke(news));
        this.Listen<GeneratorSpeedChangedEvent>(bus, news => OnGeneratorSpeedChanged?.Invoke(news));
        this.Listen<GeneratorStateChangedEvent>(bus, news => OnGeneratorStateChanged?.Invoke(news));
        this.Listen<AutomateGeneratorAction>(bus, news => OnAutomateGeneratorAction?.Invoke(news));

        this.Listen<UpgradeCurrencyAction>(bus, news => OnCurrencyUpgraded?.Invoke(news.upgradeableCurrency));
        this.Listen<CurrencyChangedEvent>(bus, news => TellAmountChanged(news, container.Resolve<EntityStats>()));
        this.Listen<CurrencyChangedEvent>(bus, news => OnCurrencyChanged?.Invoke(news));
        this.Listen<CurrencyObtainedEvent>(bus, news => OnCurrencyUnlocked?.Invoke(news));

        this.Listen<ModifierRegisteredEvent>(bus, news => OnModifierAdded?.Invoke(news));
        this.Listen<ModifierIndexChangedEvent>(bus, news => OnModifierIndexChanged?.Invoke(news));
        this.Listen<ModifierUnregisteredEvent>(bus, news => OnModifierRemoved?.Invoke(news));

        this.Listen<OfferwallAvailabilityChangedEvent>(bus, news => OnOfferwallAvailabilityChangedEvent?.Invoke(news));
        this.Listen<OfferwallClosedEvent>(bus, news => OnOfferwallClosedEvent?.Invoke(news));
        this.Listen<RewardedVideoAvailabilityChangedEvent>(bus, news => OnRewardedVideoAvailabilityChangedEvent?.Invoke(news));
        this.Listen<RewardedVideoWatchedEvent>(bus, news => OnRewardedVideoWatchedEvent?.Invoke(news));

        this.Listen<ClaimEventRewardsAction>(bus, news => OnEventRewardsClaimed?.Invoke(news));
        this.Listen<MilestoneProgressEvent>(bus, news => OnMilestoneProgress?.Invoke(news));
    }

    /// <summary>
    /// Stops listening, and lets go of all who follow the running stage. Who follows screens, dialogs, videos or upgraded cards
    /// stays until it leaves by itself.
    /// </summary>
    public void Cleanup()
    {
        UndoAll();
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
