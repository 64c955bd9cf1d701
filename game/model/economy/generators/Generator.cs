/*
 * Runs one business from purchase to automation. Begin must come first: it subscribes to actions,
 * fills the cached payout and speed and enters a state; End undoes the subscriptions and drops the
 * state. The state objects decide what is allowed at the moment, and those that time cycles read
 * the speed from here. Player commands check their condition and then queue an action, except for
 * collecting, which is carried out at once. Unit purchases and modifier changes refresh the cached
 * figures, and an event follows when a figure really changed.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Veltrane;

public class Generator : IGenerator
{
    private readonly IActionManager _actionManager;
    private readonly ICurrencyManager _currencyManager;
    private readonly IEconomy _economy;
    private readonly IDifficultyManager _difficultyManager;
    private readonly ITimerService _timerService;
    private readonly Subscriptions _subscriptions = new();
    /// <summary>
    /// Stays true after End. It tells a business that has ended, whose calls are refused silently,
    /// from one that never began, which is reported.
    /// </summary>
    private bool _previouslyInitialized;

    public Generator(GeneratorParameters parameters)
    {
        generatorData = parameters.generatorData;
        generatorSavedData = parameters.generatorSavedData;
        generatorBalanceData = parameters.generatorBalanceData;
        generatorUnitTargetSequence = parameters.generatorUnitTargetSequence;
        characters = parameters.characters;
        _actionManager = parameters.actionManager;
        _currencyManager = parameters.currencyManager;
        _economy = parameters.economy;
        _difficultyManager = parameters.difficultyManager;
        _timerService = parameters.timerService;
    }

    public ICharacter[] characters { get; }
    public IGeneratorUnitTargetSequence generatorUnitTargetSequence { get; }
    public IGeneratorData generatorData { get; }
    public IGeneratorVisualData? VisualData => generatorData.GetVisuals();
    public IGeneratorBalanceData generatorBalanceData { get; }
    public GeneratorSavedData generatorSavedData { get; }
    public IGeneratorState? generatorState { get; private set; }
    public GeneratorStateType generatorStateType { get; private set; }
    public double speed { get; private set; }
    public double payout { get; private set; }
    /// <summary>
    /// Speed is the length of a cycle in seconds, not a rate: a payout of 30 at a speed of 1.5
    /// makes 20 per second.
    /// </summary>
    public double payoutCurrencyPerSecond => payout / speed;
    public double costToBuy => GetBuyCostRequirement();
    public double costToAutomate => GetAutomateCostRequirement();

    public IModifiableData modifiableData => generatorData;
    /// <summary>
    /// The business acts as a modifier itself, through the unit targets it has reached. Three
    /// targets hit give index 2; with none hit the index is -1, and this property keeps it from
    /// being applied.
    /// </summary>
    public bool canBeApplied => generatorSavedData.generatorUnitTargetHit > 0;
    public int modifierDataIndex => generatorSavedData.generatorUnitTargetHit - 1;
    public IModifierDataCollection modifierDataCollection => generatorBalanceData;

    /// <summary>One state object for each <see cref="GeneratorStateType"/>, at its value.</summary>
    public IGeneratorState[] allGeneratorStates => field ??=
    [
        new WaitToBuyState(),
        new ProduceState(this, _timerService),
        new WaitToCollectState(),
        new AutoCollectState(this, _timerService),
    ];

    public void Begin()
    {
        _subscriptions.Add<IncrementGeneratorUnitAction>(_actionManager, OnUnitsObtained, this);
        _subscriptions.Add<ModifierIndexChangedEvent>(_actionManager, OnModifierChanged);
        // Having no card requirements counts as meeting them, so such a business is unlocked at
        // its first Begin.
        if (MeetsBuyUnlockRequirements()) generatorSavedData.Unlock();
        // Payout and speed must be known before a state is entered, since AutoCollectState works
        // out its timer from the speed on entering.
        RefreshPayout();
        RefreshSpeed();
        InitGeneratorState();

        var began = _actionManager.GetEvent<GeneratorBeganEvent>();
        began.generator = this;
        began.currentState = generatorStateType;
        _actionManager.QueueEvent(began, this);
    }

    public void End()
    {
        _subscriptions.Clear();
        // Leaving the state stops its timer. Once the state is null, the checks that ask it answer
        // false.
        generatorState?.Exit(null);
        generatorState = null;
    }

    /// <summary>
    /// Works only between Begin and End, as it needs a current state to leave.
    /// </summary>
    public void ChangeState(GeneratorStateType stateType)
    {
        GeneratorStateType previousType = generatorStateType;
        IGeneratorState previous = generatorState!;
        IGeneratorState next = allGeneratorStates[(int)stateType];
        // The old state exits first, so its timer is stopped before the next one starts. The
        // fields change before Enter, so that whatever Enter sets off, such as a collection, asks
        // the new state.
        previous.Exit(next);
        generatorStateType = stateType;
        generatorState = next;
        next.Enter(previous);

        // Filled from the parameter and the saved previous type rather than from the properties,
        // so the event describes this very change even if Enter has already moved on to another
        // state.
        var changed = _actionManager.GetEvent<GeneratorStateChangedEvent>();
        changed.generator = this;
        changed.currentState = stateType;
        changed.previousState = previousType;
        _actionManager.QueueEvent(changed, this);
    }

    public void RefreshCache()
    {
        RefreshPayout();
        RefreshSpeed();
    }

    public bool MeetsBuyUnlockRequirements() => MeetsCardRequirements(
        generatorBalanceData.upgradeableCurrencyBuyRequirements,
        generatorData.requirementIncrements.upgradeableCurrencyForPurchase);

    /// <summary>
    /// The null check has to stay first, because the state is read right after it. The price comes
    /// last and is compared with the amount owned, so having exactly enough suffices.
    /// </summary>
    public bool CanBuy() => CheckToSendGeneratorStateNullException()
        && generatorState.canBuy
        && MeetsBuyUnlockRequirements()
        && _currencyManager.GetCurrencyAmount(generatorBalanceData.buyCurrencyId) >= costToBuy;

    /// <summary>
    /// The action is only queued, so don't expect the business to be bought when this returns.
    /// </summary>
    public void Buy()
    {
        if (!CanBuy()) return;
        var action = _actionManager.GetAction<BuyGeneratorAction>();
        action.Load(this);
        _actionManager.QueueAction(action, this);
    }

    public bool CanCollect() => CheckToSendGeneratorStateNullException() && generatorState.canCollect;

    public void Collect(Vector2 location, SprayVisuals sprayVisuals, int count)
    {
        if (!CanCollect()) return;
        var action = _actionManager.GetAction<CollectFromGeneratorAction>();
        action.Load(this, count, location, sprayVisuals);
        // Done at once rather than queued: AutoCollectState permits collecting only for the
        // duration of this call, and Automate relies on the collection being over before it queues
        // its own action. Listeners are told after the action is done.
        action.Do();
        _actionManager.DispatchEventImmediate(action, this);
    }

    /// <summary>
    /// A negative value is reported, whereas 0 is just refused. Otherwise the state must allow it
    /// and the money must cover the modified price of all the units together.
    /// </summary>
    public bool CanIncrementGeneratorUnit(int value)
    {
        if (!CheckToSendGeneratorStateNullException()) return false;
        if (value < 0)
        {
            _actionManager.SendException(this, new InvalidGeneratorUnitException("Cannot increment generatorUnit by invalid value."));
            return false;
        }
        return value > 0
            && generatorState.canIncrementGeneratorUnit
            && _currencyManager.GetCurrencyAmount(generatorBalanceData.generatorUnitCurrencyId)
                >= _economy.GetIncrementGeneratorUnitCost(value, this, true, null);
    }

    public void IncrementGeneratorUnit(int value)
    {
        // Stricter than CanIncrementGeneratorUnit, as 0 is reported here too. Returning now also
        // keeps a negative value from being reported a second time by that check.
        if (value < 1)
        {
            _actionManager.SendException(
                this, new InvalidGeneratorUnitException("Attempting to increment generatorUnit by invalid value."));
            return;
        }
        if (!CanIncrementGeneratorUnit(value)) return;
        var action = _actionManager.GetAction<IncrementGeneratorUnitAction>();
        action.Load(this, value);
        _actionManager.QueueAction(action, this);
    }

    public bool CanAutomate() =>
        CheckToSendGeneratorStateNullException()
        && generatorState.canAutomate
        && CanAffordAutomationCards()
        && CanAffordAutomationCash();

    /// <summary>
    /// Reads the type, not the state object, so the answer outlives End.
    /// </summary>
    public bool IsAutomated() => generatorStateType == GeneratorStateType.AutoCollect;

    public bool CanAffordAutomationCards() => MeetsCardRequirements(
        generatorBalanceData.upgradeableCurrencyAutomationRequirements,
        generatorData.requirementIncrements.cardLevelForAutomation);

    public bool CanAffordAutomationCash() =>
        _currencyManager.GetCurrencyAmount(generatorBalanceData.automateCurrencyId) >= costToAutomate;

    public void Automate()
    {
        if (!CanAutomate()) return;
        // The cycle that waits for the player would be lost otherwise.
        Collect(Vector2.Zero, SprayVisuals.Disabled, 1);
        // The collection above does nothing unless the state lets it, so automating in the middle
        // of a cycle pays nothing extra here.
        var action = _actionManager.GetAction<AutomateGeneratorAction>();
        action.Load(this);
        _actionManager.QueueAction(action, this);
    }

    /// <summary>
    /// The first modifier sets the number of breakpoints. With four amounts, 0 to 3 targets hit
    /// leave more to come and 4 don't; without modifiers there are none.
    /// </summary>
    public bool HasMoreBreakpoints() => generatorBalanceData.modifierDatas is [var first, ..]
        && generatorSavedData.generatorUnitTargetHit < first.amounts.Length;

    private void InitGeneratorState()
    {
        // Null at a first Begin and after End. AutoCollectState takes that as a sign to go on from
        // the saved start of its period, where it would start afresh after waiting to be bought or
        // collected.
        IGeneratorState? previous = generatorState;
        generatorStateType = GetState();
        generatorState = allGeneratorStates[(int)generatorStateType];
        _previouslyInitialized = true;
        generatorState.Enter(previous);
    }

    /// <summary>A business saved while it waited for the player starts in Produce, which finds its cycle over at once.</summary>
    private GeneratorStateType GetState() => !generatorSavedData.isPurchased
        ? GeneratorStateType.WaitToBuy
        : generatorSavedData.isAutomated
            ? GeneratorStateType.AutoCollect
            : GeneratorStateType.Produce;

    /// <summary>
    /// As long as no target is crossed, more units only change the payout. Otherwise one event
    /// covers all the targets crossed, for instance from index 1 to 3, and names this business as
    /// the modifier that moved.
    /// </summary>
    private void OnUnitsObtained(IncrementGeneratorUnitAction action)
    {
        if (action.finalUnitTargetIndex == action.startingUnitTargetIndex)
        {
            RefreshPayout();
            return;
        }
        var hit = _actionManager.GetEvent<GeneratorUnitTargetHitEvent>();
        hit.modifier = this;
        hit.generator = this;
        hit.previousIndex = action.startingUnitTargetIndex;
        hit.newIndex = action.finalUnitTargetIndex;
        _actionManager.QueueEvent(hit, this);
    }

    private void OnModifierChanged(ModifierIndexChangedEvent changed)
    {
        // The flags gather all matching modifiers first, so each figure is recomputed at most once
        // per event.
        bool payoutChanged = false, speedChanged = false;
        foreach (IModifierData data in changed.modifier!.modifierDataCollection.modifierDatas)
        {
            // A modifier for another business can't change the figures of this one.
            if (!data.affectAll && data.modifiableId != generatorData.id) continue;
            if (data.modifierCategoryData is GeneratorPayoutModifierCategoryData) payoutChanged = true;
            else if (data.modifierCategoryData is GeneratorSpeedModifierCategoryData) speedChanged = true;
        }
        if (payoutChanged) RefreshPayout();
        if (speedChanged) RefreshSpeed();
    }

    private void RefreshPayout()
    {
        double previous = payout;
        payout = _economy.GetPayout(this, true, null, 0);
        // Also keeps quiet at Begin when the payout is still the initial 0.
        if (payout == previous) return;
        var changed = _actionManager.GetEvent<GeneratorPayoutChangedEvent>();
        changed.generator = this;
        changed.previousPayout = previous;
        changed.currentPayout = payout;
        _actionManager.QueueEvent(changed, this);
    }

    private void RefreshSpeed()
    {
        double previous = speed;
        speed = _economy.GetSpeed(this, true, null);
        // The timer is refreshed even at an unchanged speed, and before the event is queued. The
        // running cycle keeps its start: a CycleState begun 8 seconds ago whose length drops from
        // 10 to 5 seconds ends at once. During a first Begin there is no state yet.
        generatorState?.RefreshTimer(0);
        if (speed == previous) return;
        var changed = _actionManager.GetEvent<GeneratorSpeedChangedEvent>();
        changed.generator = this;
        changed.previousSpeed = previous;
        changed.currentSpeed = speed;
        _actionManager.QueueEvent(changed, this);
    }

    /// <summary>Whether there is a state to ask. A business that never began is reported.</summary>
    [MemberNotNullWhen(true, nameof(generatorState))]
    private bool CheckToSendGeneratorStateNullException()
    {
        if (generatorState is not null) return true;
        if (!_previouslyInitialized)
        {
            _actionManager.SendException(this, new GeneratorException(
                $"Generator with id {generatorData.id} GeneratorState is null please call Begin() "
                + $"on the Generator first. Previously began: {_previouslyInitialized}"));
        }
        return false;
    }

    /// <summary>
    /// Each listed card must be owned and have reached its level; an empty list is met.
    /// </summary>
    private bool MeetsCardRequirements(UpgradeableCurrencyRequirement[] requirements, float[] levelIncrements)
    {
        foreach (UpgradeableCurrencyRequirement requirement in requirements)
        {
            var card = _currencyManager.GetCurrency<IUpgradeableCurrency>(requirement.upgradeableCurrencyId);
            // The pattern fails for a card that isn't found as well as for one not yet obtained.
            if (card is not { obtained: true }) return false;
            // The difficulty manager has the last word on the level. DifficultyManager returns it
            // as authored, whatever the card's maximum.
            int level = _difficultyManager.Get(levelIncrements, requirement.upgradeableCurrencyLevel, card.maxLevel);
            if (card.currentLevel < level) return false;
        }
        return true;
    }

    /// <summary>
    /// Prices take the same route as card levels. DifficultyManager ignores the cap, so the 0
    /// passed here doesn't limit the price.
    /// </summary>
    private double GetBuyCostRequirement() =>
        _difficultyManager.Get(generatorData.requirementIncrements.currencyForPurchase, generatorBalanceData.costToBuy, 0);

    private double GetAutomateCostRequirement() =>
        _difficultyManager.Get(generatorData.requirementIncrements.currencyForAutomation, generatorBalanceData.costToAutomate, 0);
}
