/*
 * Holds the single view of a business's card and rebuilds it when the card is given another
 * currency. Initialize switches the object off, builds the view through RefreshState and SetState,
 * and switches it on again, so that OnEnabled follows the new currency.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>The card of a business. It always shows its face.</summary>
public class GeneratorCard : UpgradeableCurrencyCard
{
    [Authored]
    private Template _unlockedTemplate = null!;

    private GeneratorCardOptions _generatorCardOptions = null!;
    private GeneratorCardState _currentState;

    public override void Initialize(IUpgradeableCurrency currency, UpgradeableCurrencyCardOptions? options)
    {
        Object.SetActive(false);
        _generatorCardOptions = options as GeneratorCardOptions ?? new GeneratorCardOptions();
        // Hidden makes SetState build a view for the new currency; otherwise the old business
        // would stay on show.
        if (currency != _upgradeableCurrency) _currentState = GeneratorCardState.Hidden;
        _upgradeableCurrency = currency;
        _actionManager = Services.Resolve<IActionManager>();
        RefreshState();
        _initialized = true;
        Object.SetActive(true);
    }

    /// <summary>
    /// Once the view exists this changes nothing, as the view refreshes its own level and count.
    /// </summary>
    public void RefreshState() => SetState(GeneratorCardState.Unlocked);

    public void SetState(GeneratorCardState state)
    {
        if (state == _currentState) return;
        RemoveView();
        if (state == GeneratorCardState.Unlocked)
            CreateView<GeneratorCardUnlocked>(_unlockedTemplate).Initialize(_upgradeableCurrency, _generatorCardOptions);
        _currentState = state;
    }

    protected override void OnEnabled()
    {
        if (!_initialized) return;
        FollowCurrency(RefreshState);
        RefreshState();
    }
}

public enum GeneratorCardState
{
    /// <summary>Has no view.</summary>
    Hidden = 0,
    Unlocked = 1,
}
