/*
 * Fills the stalls that sell packs of currency. InitializePacks builds the tiles once, from
 * StoreScreen.Initialize; RefreshHC later fills the same hard-currency tiles again, with other
 * offers when a coupon is active. Hard currency and ad tickets both go through ShowPacks, which
 * pairs tile, offer id and list figure by index and works out the bonus against the first pack.
 */
using Core;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Screens;

// The stalls with packs: of the currency for upgrades, of hard currency with its coupon, and of ad tickets.
public partial class StoreScreen
{
    private const int HardCurrencyTiles = 6, AdTicketTiles = 3;

    [Authored]
    private Label _upgradeCurrencySectionLabel = null!;

    [Authored]
    private LayoutRect _upgradeCurrencyItemParent = null!;

    [Authored]
    private Template _upgradeCurrencyTemplate = null!;

    [Authored]
    private SceneObject hardCurrencyContainer = null!;

    /// <summary>A grid of three to a row.</summary>
    [Authored]
    private LayoutRect _hardCurrencyItemParent = null!;

    [Authored]
    private Template _hardCurrencyTemplate = null!;

    /// <summary>How large each pack counts as. What it holds beyond the first pack, for its size, is its bonus.</summary>
    [Authored]
    private float[] _hardCurrencyListFigures = null!;

    [Authored]
    private CouponSaleOfferCard couponOfferCard = null!;

    [Authored]
    private SceneObject adTicketsCurrencyContainer = null!;

    [Authored]
    private LayoutRect _adTicketsCurrencyItemParent = null!;

    [Authored]
    private Template _adTicketsTemplate = null!;

    /// <summary>
    /// Used like the figures for hard currency. There must be one for each pack that gets a tile.
    /// </summary>
    [Authored]
    private float[] _adTicketsListFigures = null!;

    [Authored]
    private CurrencyDisplay _adTicketsCurrencyDisplay = null!;

    [Authored]
    private Curve pulseCurve = null!;

    private readonly List<BuyUpgradeCurrencyOption> _spawnedUpgradeCurrencyItems = [];
    private readonly List<HardCurrencyStoreItem> _hardCurrencyItemPool = [];
    private CouponSaleService? _couponSaleService;

    public BuyUpgradeCurrencyOption GetBuyUpgradeCurrencyOption(int index) => _spawnedUpgradeCurrencyItems[index];

    /// <summary>Shows the packs of hard currency anew: those of the sale while a coupon is active.</summary>
    public override void RefreshHC() => Fill(hardCurrencyContainer, "[StoreScreen] - SpawnHardCurrencyOffers function failed: ", () =>
    {
        // Without a coupon service this is false. A sale that can be shown brings up the coupon
        // card, but the tiles change to the sale's packs only once the coupon is active too; until
        // then they hold the usual ones.
        bool isSale = _couponSaleService?.CanShowCouponSale() == true;
        couponOfferCard.Object.SetActive(isSale);
        if (isSale) couponOfferCard.Initialize();
        string[] offers = isSale && _couponSaleService!.IsCouponActive() ? _store.StoreData.HardCurrencyCouponSale : _store.StoreData.HardCurrencyOptions;
        ShowPacks(_hardCurrencyItemPool, offers, _hardCurrencyListFigures);
    });

    public void UpdateCouponUI()
    {
        // Acts only on a change that leaves a coupon active. The return to the usual packs comes
        // with another RefreshHC, such as when the screen is enabled or the app resumes.
        if (_couponSaleService?.IsCouponActive() == true) RefreshHC();
    }

    private void InitializePacks()
    {
        SpawnUpgradeCurrencyOptions();
        // The pool must be full before RefreshHC, which shows packs only on tiles that exist.
        // Offers beyond the sixth get no tile.
        for (int i = 0; i < HardCurrencyTiles; i++) _hardCurrencyItemPool.Add(_hardCurrencyTemplate.Create<HardCurrencyStoreItem>(_hardCurrencyItemParent));
        RefreshHC();

        Color color = VisualDataManager.Instance.GetHeaderVisualData().AdTicketsCurrencyColor;
        // Set up even when ad tickets are switched off, because OnFrame and OnDestroyed use this
        // display in either case.
        _adTicketsCurrencyDisplay.Initialize(DependencyContainer, _entityStats.AdTicketsCurrency!, pulseCurve, color, CurrencyDisplayType.AdTicketsCurrency);
        adTicketsCurrencyContainer.SetActive(PexilRemoteConfig.Instance.EnableAdTickets);
        if (!adTicketsCurrencyContainer.Active) return;
        // The query creates tiles as it is read, so it may be read just once; a second pass would
        // create three more.
        var tiles = Enumerable.Range(0, AdTicketTiles).Select(_ => _adTicketsTemplate.Create<AdTicketsCurrencyStoreItem>(_adTicketsCurrencyItemParent));
        ShowPacks([.. tiles], _store.StoreData.AdTicketsCurrencyOptions, _adTicketsListFigures);
    }

    private void SpawnUpgradeCurrencyOptions()
    {
        _upgradeCurrencySectionLabel.Text = $"{Translator.Phrase("buy")} {_entityStats.SoftCurrency!.GetVisuals()!.CurrencyName}".ToUpperInvariant();
        foreach (UpgradeCurrencyOption option in _store.StoreData.UpgradeCurrencyOptions)
        {
            var tile = _upgradeCurrencyTemplate.Create<BuyUpgradeCurrencyOption>(_upgradeCurrencyItemParent);
            tile.Initialize(option, DependencyContainer);
            _spawnedUpgradeCurrencyItems.Add(tile);
        }
    }

    private void ShowPacks(IReadOnlyList<PackStoreItem> tiles, string[] offerIds, float[] listFigures)
    {
        var staticData = DependencyContainer.Resolve<IStaticDataManager>();
        double firstRatio = 0;
        // Tiles without an offer are hidden, and offers without a tile are left out. The first
        // pack has to come first, since its ratio is the measure for the others.
        foreach ((int index, PackStoreItem tile) in tiles.Index())
        {
            tile.Object.SetActive(index < offerIds.Length);
            if (index >= offerIds.Length) continue;
            IStoreOfferData offer = staticData.GetData<IStoreOfferData>(offerIds[index])!;
            double ratio = _store.ContentsOf(offer)[0].currencyAmount / listFigures[index];
            if (index == 0) firstRatio = ratio;
            // Rounds down to a step of 5 percent. If the first pack holds 100 at figure 1 and
            // another 615 at figure 5, the ratios are 100 and 123; 23 percent makes 4.6 steps,
            // floored to 4, so 20. The first pack itself gets 0. A poorer pack goes below zero: 3
            // percent less becomes -5.
            double percentMore = Math.Floor((ratio - firstRatio) / firstRatio * 100 / 5) * 5;
            tile.Initialize(offer, DependencyContainer.Resolve<ICurrencyManager>(), _store, percentMore);
        }
    }
}
