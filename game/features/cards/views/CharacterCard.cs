/*
 * Chooses which of three views stands for a character and swaps it when the currency changes.
 * Initialize stores the currency and options, and RefreshState asks StateOf for the state, which
 * SetState turns into a view made from the matching template. The object is off during Initialize,
 * so that OnEnabled subscribes to the new currency when it comes on again. Until Initialize has
 * run, OnEnabled does nothing.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>The card of somebody who is still to come, can be found, or lives in the town.</summary>
public class CharacterCard : UpgradeableCurrencyCard
{
    [Authored]
    private Template _dayLockedTemplate = null!;

    [Authored]
    private Template _lockedTemplate = null!;

    [Authored]
    private Template _unlockedTemplate = null!;

    private CharacterCardOptions _characterCardOptions = null!;
    private ISharedContent _sharedContent = null!;
    private CharacterCardState _currentState;

    public override void Initialize(IUpgradeableCurrency currency, UpgradeableCurrencyCardOptions? options)
    {
        // Switching off ends the subscriptions to the previous currency, which last only while the
        // card is enabled.
        Object.SetActive(false);
        _characterCardOptions = options as CharacterCardOptions ?? new CharacterCardOptions();
        // SetState ignores a state that it already has. Without this reset, a card going from one
        // locked character to another would stay Locked and keep the first one's view.
        if (_characterCardOptions.forceUpdateStateToHidden || currency != _upgradeableCurrency) _currentState = CharacterCardState.Hidden;
        _characterCardOptions.rootContainer = rootContainer;
        _upgradeableCurrency = currency;
        _actionManager = Services.Resolve<IActionManager>();
        _sharedContent = Services.Resolve<ISharedContent>();
        RefreshState();
        _initialized = true;
        Object.SetActive(true);
    }

    public void RefreshState() => SetState(StateOf(_upgradeableCurrency));

    public void SetState(CharacterCardState state)
    {
        if (state == _currentState) return;
        RemoveView();
        switch (state)
        {
            case CharacterCardState.Locked:
                CreateView<CharacterCardLocked>(_lockedTemplate).Initialize(_upgradeableCurrency, _characterCardOptions);
                break;
            case CharacterCardState.DayLocked:
                CreateView<CharacterCardDayLocked>(_dayLockedTemplate).Initialize(_upgradeableCurrency, _characterCardOptions);
                break;
            case CharacterCardState.Unlocked:
                CreateView<CharacterCardUnlocked>(_unlockedTemplate).Initialize(_upgradeableCurrency, _characterCardOptions);
                break;
        }
        _currentState = state;
    }

    protected override void OnEnabled()
    {
        if (!_initialized) return;
        FollowCurrency(RefreshState);
        // Catches up with changes that came while the card was disabled and heard no events.
        RefreshState();
    }

    private CharacterCardState StateOf(IUpgradeableCurrency card)
    {
        // Forced or owned cards are settled first, so tags and availability no longer matter for
        // them.
        if (_characterCardOptions.forceUnlocked || card.obtained) return CharacterCardState.Unlocked;
        ISharedContentData shared = _sharedContent.SharedContentData;
        bool isPrize = card.ContainsTagOrRarity(shared.EventRewardTag) || card.ContainsTagOrRarity(shared.GamePassRewardTag);
        // An event reward without the special offer tag, not yet unlocked, gives true and so
        // DayLocked even when available. Once its saved data says unlocked, this is false and the
        // card becomes Locked.
        bool mustBeWon = isPrize && !card.ContainsTagOrRarity(shared.SpecialOfferTag) && !card.currencySavedData.unlocked;
        return card.available && !mustBeWon ? CharacterCardState.Locked : CharacterCardState.DayLocked;
    }
}

/// <summary>
/// Hidden is the default value of the state field, so a new card counts as having no view. StateOf
/// returns only the other three.
/// </summary>
public enum CharacterCardState
{
    /// <summary>Has no view.</summary>
    Hidden = 0,
    Locked = 1,
    DayLocked = 2,
    Unlocked = 3,
}
