/*
 * Shows how far the player is towards buying a collector. Initialize finds the collector, the
 * currency that buys it and the one it pays out, sets both icons and the progress, then leaves
 * face and card count to the CharacterCardLocked on the same object. A tap passes all of these to
 * the locked info modal.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>A collector whose tokens are being gathered.</summary>
public class CollectorCardLocked : Component
{
    [Authored]
    private Picture _currencyIcon = null!;

    [Authored]
    private Picture _stubIcon = null!;

    [Authored]
    private Slider _unlockProgress = null!;

    [Authored]
    private Label _unlockProgressText = null!;

    private ScreenManager _screenManager = null!;
    private IUpgradeableCurrency _upgradeableCurrency = null!;
    /// <summary>
    /// Null until Initialize has run, which SetUnlockProgress uses as its sign to wait.
    /// </summary>
    private ICollectorEntity? _collectorEntity;
    private ICurrency? _unlockCurrency;
    private ICurrency _rewardCurrency = null!;

    public void Initialize(IUpgradeableCurrency currency, CollectorCardOptions options)
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        var currencies = services.Resolve<ICurrencyManager>();
        _screenManager = services.Resolve<ScreenManager>();
        _upgradeableCurrency = currency;
        _collectorEntity = services.Resolve<ICollectorManager>().CollectorOf(currency);
        _unlockCurrency = currencies.GetCurrency(_collectorEntity.collectorBalanceData.buyCurrencyId);
        _rewardCurrency = currencies.GetCurrency(_collectorEntity.collectorBalanceData.payoutCurrencyId)!;
        _currencyIcon.Sprite = _rewardCurrency.RarityLooks().Icon;
        _stubIcon.Sprite = _unlockCurrency?.GetVisuals()?.IconSmall;
        SetUnlockProgress();
        Get<CharacterCardLocked>()!.Initialize(currency, options);
    }

    public void OnCardClicked() => _screenManager.ShowModal<CollectorInfoLockedModal>(forceToTopOfQueue: false)
        ?.Initialize(_upgradeableCurrency, _collectorEntity!, _unlockCurrency!, _rewardCurrency, false);

    /// <summary>
    /// Enabling can come before Initialize, when there is nothing to show yet. Later it picks up
    /// tokens gathered while the view was off.
    /// </summary>
    protected override void OnEnabled() => SetUnlockProgress();

    private void SetUnlockProgress()
    {
        if (_unlockCurrency is null || _collectorEntity is null) return;
        (double held, double cost) = (_unlockCurrency.Get(), _collectorEntity.costToBuy);
        // With 30 tokens held of a cost of 120 the bar stands at 0.25 and the text reads "30/120".
        _unlockProgress.Value = (float)(held / cost);
        _unlockProgressText.Text = $"{held}/{cost}";
    }
}
