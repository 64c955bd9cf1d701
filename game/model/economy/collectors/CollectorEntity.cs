/*
 * Runs one collector from its purchase to its payouts. Initialize looks up two currencies and
 * subscribes to changes of the buy currency and to finished stage loads; either can lead to Buy
 * and then to the exchange of what is left. Payment and collection travel as queued actions, so
 * the saved data may still hold old values right after a call. The Send and ModifierAffects
 * overrides give the base class the event, action and modifier types of this kind of collector.
 * Cleanup ends the subscriptions.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>
/// A collector that buys itself as soon as the player gains what it costs, and turns what is left of that currency
/// into copies of its card.
/// </summary>
public class CollectorEntity : BaseCollectorEntity, ICollectorEntity
{
    private readonly ICollectorEntityData _collectorEntityData;
    private readonly CollectorEntitySavedData _collectorEntitySavedData;
    private readonly ICollectorBalanceData _collectorBalanceData;
    private readonly ICollectorData _collectorData;
    private readonly Subscriptions _subscriptions = new();
    /// <summary>
    /// Null until Initialize, and afterwards too if the currency manager knows no such currency;
    /// the exchange then does nothing.
    /// </summary>
    private ICurrency? _buyCurrency;
    private ICurrency? _associatedUpgradeableCurrency;

    public CollectorEntity(CollectorEntityParameters parameters) : base(parameters)
    {
        _collectorEntityData = parameters.collectorEntityData;
        _collectorEntitySavedData = parameters.collectorEntitySavedData;
        _collectorBalanceData = parameters.collectorBalanceData;
        _collectorData = parameters.collectorData;
    }

    public ICollectorEntityData collectorEntityData => _collectorEntityData;

    public ICollectorEntitySavedData collectorEntitySavedData => _collectorEntitySavedData;

    public ICollectorBalanceData collectorBalanceData => _collectorBalanceData;

    public ICollectorData collectorData => _collectorData;

    public ICollectorVisualData? GetVisuals() => _collectorEntityData.GetVisuals();

    public T? GetVisuals<T>() where T : class => _collectorEntityData.GetVisuals<T>();

    /// <summary>
    /// Has to run before any automatic purchase, since the currencies and subscriptions are set up
    /// here.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        _buyCurrency = _currencyManager.GetCurrency(_collectorBalanceData.buyCurrencyId);
        // Only the first card receives exchanged currency. An empty id array throws here.
        _associatedUpgradeableCurrency =
            _currencyManager.GetCurrency(_collectorData.associatedUpgradeableCurrencyIds[0]);

        CollectorInitializedEvent initialized = _actionManager.GetEvent<CollectorInitializedEvent>();
        initialized.entity = this;
        initialized.currentState = generatorStateType;
        _actionManager.QueueEvent(initialized, this);

        // Without a buy currency, only a finished stage load can start an attempt to buy.
        if (_buyCurrency is not null)
            _subscriptions.Add<CurrencyChangedEvent>(_actionManager, OnBuyCurrencyChanged, _buyCurrency);
        _subscriptions.Add<LoadStageCompleteEvent>(_actionManager, OnLoadStageCompleted);
    }

    public override void Cleanup()
    {
        base.Cleanup();
        StopLookingForAPurchase();
    }

    /// <summary>
    /// Normally runs while the bus delivers a gain, so that the payment follows this call. Until then the old start
    /// of the cycle counts: the first collection is ready right away.
    /// </summary>
    public override void Buy()
    {
        // Callers may try at any time: when the purchase is not possible, nothing is queued and
        // the subscriptions stay.
        if (!CanBuy())
            return;
        BuyCollectorPlayerAction action = _actionManager.GetAction<BuyCollectorPlayerAction>();
        // The action needs its collector before it is queued, because the bus may run it at once.
        action.load(this);
        _actionManager.QueueAction(action, this);
        RefreshCache();
        ChangeState(GeneratorStateType.Produce);
        // Ends the stage subscription along with the currency one, so neither starts another
        // attempt.
        StopLookingForAPurchase();
    }

    public void BuyAndExchange()
    {
        Buy();
        ExchangeBuyCurrency();
    }

    protected override void SendStateChangedEvent(GeneratorStateType previousStateType, GeneratorStateType nextStateType)
    {
        CollectorStateChangedEvent changed = _actionManager.GetEvent<CollectorStateChangedEvent>();
        changed.entity = this;
        changed.currentState = nextStateType;
        changed.previousState = previousStateType;
        _actionManager.QueueEvent(changed, this);
    }

    protected override void SendCollectionEvent(long count)
    {
        // Remembered so that the check below can tell whether the action already ran inside
        // QueueAction and changed the flag.
        bool hadCollected = _collectorEntitySavedData.hasCollected;
        CollectFromCollectorPlayerAction action = _actionManager.GetAction<CollectFromCollectorPlayerAction>();
        action.Load(this, count);
        _actionManager.QueueAction(action, this);
        // After the first collection the cycles have another length.
        if (_collectorEntitySavedData.hasCollected != hadCollected)
            RefreshSpeed();
    }

    /// <summary>
    /// The current payout is read from the property, so the new value must be in place before this
    /// call.
    /// </summary>
    protected override void SendPayoutChangedEvent(double previousPayout)
    {
        CollectorPayoutChangedEvent changed = _actionManager.GetEvent<CollectorPayoutChangedEvent>();
        changed.entity = this;
        changed.previousPayout = previousPayout;
        changed.currentPayout = payout;
        _actionManager.QueueEvent(changed, this);
    }

    /// <summary>
    /// Speed here is a cycle length, so a lower number means a faster collector.
    /// </summary>
    protected override void SendSpeedChangedEvent(double previousSpeed)
    {
        CollectorSpeedChangedEvent changed = _actionManager.GetEvent<CollectorSpeedChangedEvent>();
        changed.entity = this;
        changed.previousSpeed = previousSpeed;
        changed.currentSpeed = durationInMs;
        _actionManager.QueueEvent(changed, this);
    }

    protected override bool ModifierAffectsPay(IModifier modifier) =>
        ModifierAffectsCategoryType<CollectorPayoutModifierCategoryData>(modifier);

    protected override bool ModifierAffectsSpeed(IModifier modifier) =>
        ModifierAffectsCategoryType<CollectorSpeedModifierCategoryData>(modifier);

    private void OnBuyCurrencyChanged(CurrencyChangedEvent changed)
    {
        // Only a gain counts, so paying the price or exchanging the rest does not start another
        // round.
        if (changed.difference <= 0)
            return;
        // During an event the collector may still be bought, but the currency left over is not
        // exchanged.
        bool inEvent = PlayerSaveState.Instance.Root.SharedSave.UserSavedData.inEvent;
        Buy();
        if (!inEvent)
            ExchangeBuyCurrency();
    }

    private void OnLoadStageCompleted(LoadStageCompleteEvent loaded)
    {
        if (_collectorEntityData.autoBuyWhenAvailable)
            BuyAndExchange();
    }

    private void ExchangeBuyCurrency()
    {
        // A purchase still waiting on the bus leaves IsBought false, but its old cycle start
        // already makes it ready to collect. Either answer therefore counts as bought.
        if ((!IsBought() && !CanCollect()) || _buyCurrency is null || _associatedUpgradeableCurrency is null)
            return;
        double value = _buyCurrency.GetExchangeValue();
        // The price is still to be paid while its action waits on the bus.
        double available = _buyCurrency.Get() - (IsBought() ? 0 : _collectorBalanceData.costToBuy);
        // Only whole cards are given. With a value of 0.5, a balance of 25 and an unpaid price of
        // 10, 15 is available: 7.5 is cut to 7 cards, 14 is removed, and 1 is left once the price
        // is paid.
        double cards = Math.Floor(value * available);
        // This also catches an exchange value of zero before it is used as a divisor below.
        if (cards <= 0)
            return;
        string source = staticDataId + "_exchange";
        _associatedUpgradeableCurrency.Add(
            cards, source, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        // The division may come out a hair above what there is.
        _buyCurrency.Remove(Math.Min(cards / value, available), source);
    }

    private void StopLookingForAPurchase() => _subscriptions.Clear();
}
