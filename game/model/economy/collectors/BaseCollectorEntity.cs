/*
 * Runs one collector as a state machine on top of its saved data. Initialize has to come first: it
 * fills the caches, enters the state that the save calls for, and only then listens for modifier
 * changes and time skips. From there ChangeState moves between the states, and Collect starts the
 * next cycle. Subclasses supply the purchase, the events to send and the test of which modifiers
 * matter. Cleanup stops the listening and leaves the current state.
 */
namespace Veltrane;

/// <summary>
/// The cycle of a collector: bought, then producing until a timer ends, then waiting to be collected.
/// Payout and duration are cached and computed anew when a modifier that concerns them changes.
/// </summary>
public abstract class BaseCollectorEntity : IBaseCollectorEntity, IEntityController
{
    private readonly string _instanceId;
    private readonly IBaseCollectorEntityData _baseCollectorEntityData;
    private readonly IBaseCollectorEntitySavedData _baseCollectorEntitySavedData;
    private readonly IBaseCollectorData _baseCollectorData;
    private readonly IBaseCollectorBalanceData _baseCollectorBalanceData;
    private readonly IGeneratorState[] _allGeneratorStates;
    private readonly Subscriptions _subscriptions = new();
    private long _durationCache;
    private double _payoutCache;
    private IGeneratorState? _generatorState;
    private GeneratorStateType _generatorStateType;

    protected readonly IActionManager _actionManager;
    protected readonly ICurrencyManager _currencyManager;
    protected readonly ICollectorEconomy _economy;
    protected readonly ITimerService _timerService;

    protected BaseCollectorEntity(BaseCollectorEntityParameters parameters)
    {
        _instanceId = parameters.instanceId;
        _baseCollectorEntityData = parameters.baseCollectorEntityData;
        _baseCollectorEntitySavedData = parameters.baseCollectorEntitySavedData;
        _baseCollectorData = parameters.baseCollectorData;
        _baseCollectorBalanceData = parameters.baseCollectorBalanceData;
        _actionManager = parameters.actionManager;
        _currencyManager = parameters.currencyManager;
        _economy = parameters.economy;
        _timerService = parameters.timerService;
        // The order must match the numeric values of GeneratorStateType, which serve as the index
        // into this array.
        _allGeneratorStates =
        [
            new WaitToBuyState(),
            new CollectorProduceState(this, _timerService),
            new WaitToCollectState(),
        ];
    }

    public string staticDataId => _baseCollectorEntityData.id;

    public string instanceId => _instanceId;

    public IModifiableData modifiableData => _baseCollectorData;

    public IBaseCollectorEntityData baseCollectorEntityData => _baseCollectorEntityData;

    public IBaseCollectorEntitySavedData baseCollectorEntitySavedData => _baseCollectorEntitySavedData;

    public IBaseCollectorData baseCollectorData => _baseCollectorData;

    public IBaseCollectorBalanceData baseCollectorBalanceData => _baseCollectorBalanceData;

    public long durationInMs => _durationCache;

    /// <summary>
    /// The cast to float keeps the fraction: 1500 ms gives 1.5, not 1.
    /// </summary>
    public double durationInSeconds => _durationCache / (float)TimerUtil.SECONDS_TO_MILLISECONDS;

    public double payout => _payoutCache;

    /// <summary>
    /// Before Initialize both caches are zero and this is NaN; the floating-point division doesn't
    /// throw.
    /// </summary>
    public double payoutCurrencyPerMillisecond => _payoutCache / _durationCache;

    public double costToBuy => _baseCollectorBalanceData.costToBuy;

    public IGeneratorState? generatorState => _generatorState;

    public GeneratorStateType generatorStateType => _generatorStateType;

    public virtual void Initialize()
    {
        // Comes before the state is entered, so that the state finds the duration ready. The
        // caches start at zero, so a first result other than zero already sends its changed event.
        RefreshCache();
        InitGeneratorState();
        _subscriptions.Add<ModifierIndexChangedEvent>(_actionManager, OnModifierIndexChanged);
        _subscriptions.Add<TimeSkipEvent>(_actionManager, OnTimeSkipped);
    }

    public virtual void Cleanup()
    {
        // Listening ends before the state is dropped, so that later modifier changes and time
        // skips no longer reach this collector.
        _subscriptions.Clear();
        _generatorState?.Exit(null);
        _generatorState = null;
    }

    public void Cleanup(IEntityCache entityCache) => entityCache.RemoveEntity(this);

    public bool CanBuy()
    {
        CheckToSendGeneratorStateNullException();
        return _generatorState is { canBuy: true } && MeetsBuyUnlockRequirements() && MeetsBuyCosts();
    }

    /// <summary>
    /// A balance equal to the price is enough. Once the collector is bought, the answer is false
    /// whatever the balance.
    /// </summary>
    public bool MeetsBuyCosts() => !IsBought()
        && _currencyManager.GetCurrencyAmount(_baseCollectorBalanceData.buyCurrencyId) >= costToBuy;

    /// <summary>
    /// The collector's first card must be available, and each required card must be obtained and at
    /// its level or above: a requirement of 3 accepts level 3 and refuses 2. A card that comes back
    /// as null fails the test.
    /// </summary>
    public bool MeetsBuyUnlockRequirements() => !IsBought()
        && Card(_baseCollectorData.associatedUpgradeableCurrencyIds[0]) is { available: true }
        && Array.TrueForAll(_baseCollectorBalanceData.upgradeableCurrencyBuyRequirements, requirement =>
            Card(requirement.upgradeableCurrencyId) is { obtained: true } card
            && card.currentLevel >= requirement.upgradeableCurrencyLevel);

    /// <summary>
    /// Missing saved data counts as not bought.
    /// </summary>
    public bool IsBought() => _baseCollectorEntitySavedData is { isPurchased: true };

    public abstract void Buy();

    public bool CanCollect()
    {
        CheckToSendGeneratorStateNullException();
        return _generatorState is { canCollect: true };
    }

    /// <summary>
    /// Returns false and sends nothing unless the current state allows collecting. The event goes
    /// out before the change to Produce, and the count is only passed on to it.
    /// </summary>
    public bool Collect(long count)
    {
        if (!CanCollect())
            return false;
        SendCollectionEvent(count);
        ChangeState(GeneratorStateType.Produce);
        return true;
    }

    public void ChangeState(GeneratorStateType stateType)
    {
        IGeneratorState? previous = _generatorState;
        GeneratorStateType previousType = _generatorStateType;
        IGeneratorState next = _allGeneratorStates[(int)stateType];
        // Asking for the current state does nothing: it is neither left nor entered again, and no
        // event is sent.
        if (next == previous)
            return;
        previous?.Exit(next);
        // Both fields are set before Enter, so that a change made from inside it starts from the
        // right state.
        _generatorState = next;
        _generatorStateType = stateType;
        // A cycle that has run out already changes the state again in here.
        next.Enter(previous);
        // Uses the local values, since a nested change in Enter may have moved the fields on. The
        // nested change has then sent its own event before this one.
        SendStateChangedEvent(previousType, stateType);
    }

    protected void RefreshCache()
    {
        RefreshPayout();
        RefreshSpeed();
    }

    protected void RefreshPayout()
    {
        double previous = _payoutCache;
        _payoutCache = _economy.GetPayout(this, applyModifiers: true, excludedModifiers: null);
        // The cache already holds the new payout here; the event carries the old one.
        if (_payoutCache != previous)
            SendPayoutChangedEvent(previous);
    }

    protected void RefreshSpeed()
    {
        long previous = _durationCache;
        _durationCache = _economy.GetDuration(this, applyModifiers: true, excludedModifiers: null);
        // Follows the cache update, so that the state can work with the new duration. During
        // Initialize there is no state yet and the call is skipped.
        _generatorState?.RefreshTimer(0);
        if (_durationCache != previous)
            SendSpeedChangedEvent(previous);
    }

    protected IUpgradeableCurrency? Card(string id) => _currencyManager.GetCurrency<IUpgradeableCurrency>(id);

    protected abstract void SendStateChangedEvent(GeneratorStateType previousStateType, GeneratorStateType nextStateType);

    protected abstract void SendCollectionEvent(long count);

    protected abstract void SendPayoutChangedEvent(double previousPayout);

    protected abstract void SendSpeedChangedEvent(double previousSpeed);

    protected abstract bool ModifierAffectsPay(IModifier modifier);

    protected abstract bool ModifierAffectsSpeed(IModifier modifier);

    /// <summary>Whether it could, now or ever: a boost that was just switched off must count too.</summary>
    protected bool ModifierAffectsCategoryType<TCategory>(IModifier modifier) where TCategory : IModifierCategoryData =>
        Array.Exists(modifier.modifierDataCollection.modifierDatas, data =>
            (data.affectAll || data.modifiableId == modifiableData.modifiableId) && data.modifierCategoryData is TCategory);

    private void InitGeneratorState()
    {
        // A bought collector starts in Produce even if its cycle ended long ago; entering that
        // state then moves it on. This first entry sends no state event of its own.
        _generatorStateType = IsBought() ? GeneratorStateType.Produce : GeneratorStateType.WaitToBuy;
        _generatorState = _allGeneratorStates[(int)_generatorStateType];
        _generatorState.Enter(null);
    }

    private void OnModifierIndexChanged(ModifierIndexChangedEvent changed)
    {
        // One modifier can concern both payout and speed, so the two tests are independent.
        if (ModifierAffectsPay(changed.modifier))
            RefreshPayout();
        if (ModifierAffectsSpeed(changed.modifier))
            RefreshSpeed();
    }

    private void OnTimeSkipped(TimeSkipEvent skip)
    {
        // Only a running cycle has a start to move; a collector that waits to be bought or
        // collected ignores the skip.
        if (_generatorStateType != GeneratorStateType.Produce || _generatorState is null)
            return;
        // The cycle counts as begun that much earlier.
        DateTime started = TimerUtil.ToDateTimeFromMs(_baseCollectorEntitySavedData.timeStarted);
        // With a skip of 60 seconds, a start at 12:00:00 becomes 11:59:00, so the cycle has a
        // minute more behind it.
        started = TimerUtil.AddSeconds(started, -(float)skip.TimeSkipped);
        _baseCollectorEntitySavedData.BeginProduction(TimerUtil.ToTimestampMs(started));
        // The new start must be saved before this, so that the refresh can take it into account.
        _generatorState.RefreshTimer(0);
    }

    /// <summary>
    /// Only logs the missing state. CanBuy and CanCollect carry on and return false, because null
    /// doesn't match their patterns.
    /// </summary>
    private void CheckToSendGeneratorStateNullException()
    {
        if (_generatorState is null)
        {
            Debug.LogException(new GeneratorException(
                $"BaseCollector with id {staticDataId} has a null GeneratorState. Call {nameof(Initialize)}() on the BaseCollector first."));
        }
    }
}
