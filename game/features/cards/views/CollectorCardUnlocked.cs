/*
 * Puts the icon of a collector's payout on top of a character's unlocked view. Initialize looks up
 * the collector and payout currency, then lets CharacterCardUnlocked fill in the face, level and
 * badges. Taps are handled here, so that the collector's own upgrade modal opens.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>A collector that the player has: a character's view, with what it gathers in the corner.</summary>
public class CollectorCardUnlocked : Component
{
    [Authored]
    private Picture _collectorRewardIcon = null!;

    private CollectorCardOptions _cardOptions = null!;
    private ScreenManager _screenManager = null!;
    private IUpgradeableCurrency _upgradeableCurrency = null!;
    private ICollectorEntity _collectorEntity = null!;
    private ICurrency _rewardCurrency = null!;

    public void Initialize(IUpgradeableCurrency currency, CollectorCardOptions options)
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _screenManager = services.Resolve<ScreenManager>();
        _upgradeableCurrency = currency;
        _cardOptions = options;
        _collectorEntity = services.Resolve<ICollectorManager>().CollectorOf(currency);
        _rewardCurrency = services.Resolve<ICurrencyManager>().GetCurrency(_collectorEntity.collectorBalanceData.payoutCurrencyId)!;
        _collectorRewardIcon.Sprite = _rewardCurrency.RarityLooks().Icon;
        // The same options serve the character's view, which therefore follows the collector's
        // settings for badges and requirements.
        Get<CharacterCardUnlocked>()!.Initialize(currency, options);
    }

    public void OnCardClicked()
    {
        // Needs the character's view to be initialized, as that holds the currency and action
        // manager used here.
        Get<CharacterCardUnlocked>()!.MarkSeen();
        if (_cardOptions.clickAction is { } action)
            action();
        else if (_cardOptions.upgradeModalEnabled)
            _screenManager.ShowModal<CollectorUpgradeModal>(forceToTopOfQueue: false)?.Initialize(_upgradeableCurrency, _collectorEntity, _rewardCurrency);
    }
}
