/*
 * Fills the two places of the store whose content depends on the moment. SpawnOffers runs from
 * Initialize and again when the screen is enabled: it sets up the special offer anew each time,
 * but fills the place above the currency only while _spawnedUpgradeOffer is null. The bank goes
 * before a deal there. Both report through onPurchased, which empties the place again.
 */
using Core;
using Services.StoreService;
using Veltrane;

namespace UI.Screens;

// What comes and goes: the special offer at the top, and the bank or a deal above the currency for upgrades.
public partial class StoreScreen
{
    private const int PauseAfterTakeInMs = 100;

    [Authored]
    private SpecialOfferCard specialOfferDisplay = null!;

    /// <summary>Which promotions are special offers.</summary>
    [Authored]
    private PromotionData.IconOptions promotionType;

    [Authored]
    private LayoutRect _upgradeOfferContainer = null!;

    [Authored]
    private Template _upgradeCurrencyOffer = null!;

    [Authored]
    private Template _piggyBankOffer = null!;

    /// <summary>The promotions for this screen are the deals.</summary>
    [Authored]
    private Type location;

    private PromotionsManager _promotionsManager = null!;
    private SceneObject? _spawnedUpgradeOffer;
    private bool _isTakingSpecialOffer;

    private bool ShowsBank =>
        DependencyContainer.Resolve<BankService>() is { BankUnlocked: true, BankEnabled: true } && PexilRemoteConfig.Instance.BankUIEnabled && !_entityStats.IsInEvent;

    private void SpawnOffers()
    {
        SpawnSpecialOffer();
        // The tile from an earlier visit stays until it reports through onPurchased, even if
        // ShowsBank has changed since.
        if (_spawnedUpgradeOffer is not null) return;
        Fill(_upgradeOfferContainer.Object, "[StoreScreen] StoreScreen - SpawnUpgradeCurrencySpecialOffer function failed: ", () =>
        {
            _spawnedUpgradeOffer = ShowsBank ? SpawnBank() : SpawnFeatureDeal();
            // Fill has just switched the container on, so it has to be switched off again when
            // there is neither a bank nor a deal.
            _upgradeOfferContainer.Object.SetActive(_spawnedUpgradeOffer is not null);
        });
    }

    private void SpawnSpecialOffer()
    {
        if (_promotionsManager.GetAvailablePromotion(promotionType) is not { } promotion)
        {
            HideSpecialOffer();
            return;
        }
        Fill(specialOfferDisplay.Object, "[StoreScreen] StoreScreen - SpawnSpecialOffer function failed: ", () =>
        {
            // Plain assignment replaces the handlers of the previous promotion, where += would
            // pile them up. They are set before Initialize, which may already invoke onTimeEnded.
            specialOfferDisplay.onTimeEnded = HideSpecialOffer;
            specialOfferDisplay.onClicked = clicked => SpecialOfferClicked(clicked).DoNotAwait();
            specialOfferDisplay.Initialize(promotion, _store);
        });
    }

    private void HideSpecialOffer() => specialOfferDisplay.Object.SetActive(false);

    private async Task SpecialOfferClicked(Promotion promotion)
    {
        // Further taps are dropped until the purchase and the pause are over. The finally releases
        // the guard after a failed purchase too, or the offer could not be tapped again.
        if (_isTakingSpecialOffer) return;
        _isTakingSpecialOffer = true;
        try
        {
            await _promotionsManager.PurchasePromotion(promotion, lastChance: false, showedPromoNag: false);
            await Clock.Delay(PauseAfterTakeInMs);
        }
        finally
        {
            _isTakingSpecialOffer = false;
        }
        // The screen may have been destroyed during the awaits. Otherwise the card now gets the
        // next available promotion, or is hidden if there is none.
        if (this.Exists()) SpawnSpecialOffer();
    }

    private SceneObject SpawnBank()
    {
        var bank = _piggyBankOffer.Create<PiggyBankOffer>(_upgradeOfferContainer);
        bank.onPurchased += RefreshUpgradeCurrencyOptions;
        return bank.Object;
    }

    private SceneObject? SpawnFeatureDeal()
    {
        // The deal that started last wins; MaxBy gives null when there are no promotions.
        if (_promotionsManager.ShownOn(location).MaxBy(promotion => promotion.Save.startTime) is not { } deal) return null;
        var tile = _upgradeCurrencyOffer.Create<UpgradeCurrencyOffer>(_upgradeOfferContainer);
        tile.Initialize(deal, _entityStats.IsInEvent);
        tile.onPurchased += RefreshUpgradeCurrencyOptions;
        return tile.Object;
    }

    /// <summary>
    /// Only clears the place and puts nothing new there. The next tile comes with the next
    /// SpawnOffers, when the screen is enabled again.
    /// </summary>
    private void RefreshUpgradeCurrencyOptions()
    {
        _spawnedUpgradeOffer?.Destroy();
        _spawnedUpgradeOffer = null;
        _upgradeOfferContainer.Object.SetActive(false);
    }
}
