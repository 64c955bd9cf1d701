/*
 * Chooses the view for a collector, whose state hangs on three things: its card, the collector
 * itself and the currency that buys it. Initialize looks up the last two from the card, then
 * RefreshState, StateOf and SetState pick and build the view. The object is off meanwhile, so that
 * OnEnabled follows all three sources when it comes on again.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>The card of a collector, which can also be had by gathering its tokens.</summary>
public class CollectorCard : UpgradeableCurrencyCard
{
    [Authored]
    private Template _unlockedTemplate = null!;

    [Authored]
    private Template _dayLockedTemplate = null!;

    [Authored]
    private Template _lockedTemplate = null!;

    private CollectorCardOptions _collectorCardOptions = null!;
    private ICollectorEntity _collectorEntity = null!;
    private ICurrency _unlockCurrency = null!;
    private CollectorCardState _currentState;

    public override void Initialize(IUpgradeableCurrency currency, UpgradeableCurrencyCardOptions? options)
    {
        Object.SetActive(false);
        _collectorCardOptions = options as CollectorCardOptions ?? new CollectorCardOptions();
        _collectorCardOptions.rootContainer = rootContainer;
        // A different card forces a new view even if its state is the same, since SetState skips
        // an unchanged state.
        if (currency != _upgradeableCurrency) _currentState = CollectorCardState.Hidden;
        _upgradeableCurrency = currency;
        _actionManager = Services.Resolve<IActionManager>();
        // StateOf reads the collector and its buying currency, so both are looked up before the
        // refresh. CollectorOf throws for a modifier that affects all, and the card then stays
        // switched off.
        _collectorEntity = Services.Resolve<ICollectorManager>().CollectorOf(currency);
        _unlockCurrency = Services.Resolve<ICurrencyManager>().GetCurrency(_collectorEntity.collectorBalanceData.buyCurrencyId)!;
        RefreshState();
        _initialized = true;
        Object.SetActive(true);
    }

    public void RefreshState() => SetState(StateOf(_upgradeableCurrency));

    public void SetState(CollectorCardState state)
    {
        if (state == _currentState) return;
        RemoveView();
        switch (state)
        {
            case CollectorCardState.DayLocked:
                CreateView<CollectorCardDayLocked>(_dayLockedTemplate).Initialize(_upgradeableCurrency, _collectorCardOptions);
                break;
            case CollectorCardState.Locked:
                CreateView<CollectorCardLocked>(_lockedTemplate).Initialize(_upgradeableCurrency, _collectorCardOptions);
                break;
            case CollectorCardState.Unlocked:
                CreateView<CollectorCardUnlocked>(_unlockedTemplate).Initialize(_upgradeableCurrency, _collectorCardOptions);
                break;
        }
        _currentState = state;
    }

    protected override void OnEnabled()
    {
        if (!_initialized) return;
        FollowCurrency(RefreshState);
        // These two events concern other objects than the card's currency, so FollowCurrency
        // doesn't cover them.
        Follow<CurrencyUnlockedEvent>(_unlockCurrency, RefreshState);
        Follow<BuyCollectorPlayerAction>(_collectorEntity, RefreshState);
        RefreshState();
    }

    private CollectorCardState StateOf(IUpgradeableCurrency card)
    {
        if (_collectorCardOptions.forceUnlocked) return CollectorCardState.Unlocked;
        // Unlike a character, a collector that isn't available is DayLocked even if its card is
        // obtained; only forceUnlocked goes before this.
        if (!card.available) return CollectorCardState.DayLocked;
        if (_collectorEntity.IsBought()) return CollectorCardState.Unlocked;
        // An available collector not yet bought, whose buying currency is locked, is DayLocked.
        // When that currency unlocks it becomes Locked, or Unlocked if the card is already
        // obtained.
        if (!_unlockCurrency.currencySavedData.unlocked) return CollectorCardState.DayLocked;
        return card.obtained ? CollectorCardState.Unlocked : CollectorCardState.Locked;
    }
}

/// <summary>
/// The numbers differ from CharacterCardState, where Locked is 1 and DayLocked 2, so the two can't
/// be cast to each other.
/// </summary>
public enum CollectorCardState
{
    /// <summary>Has no view.</summary>
    Hidden = 0,
    DayLocked = 1,
    Locked = 2,
    Unlocked = 3,
}
