using System.Numerics;
using Core;
using Core.Analytics;
using Server;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Services.StoreService;

/// <summary>Carries out what the player buys or takes, and opens the dialogs that belong to it. Every stage has a new one.</summary>
public class Store
{
    private const string OfferSource = "source_purchase";

    private readonly DependencyContainer _dependencyContainer;
    private readonly EntityStats _entityStats;
    private readonly ScreenManager _screenManager;
    private readonly IRewardManager _rewardManager;

    /// <summary>Until the player has seen what one pack brought, a further press takes no other.</summary>
    private Modal? _packReceipt;

    public Store(DependencyContainer container)
    {
        _dependencyContainer = container;
        _screenManager = container.Resolve<ScreenManager>();
        _entityStats = container.Resolve<EntityStats>();
        _rewardManager = container.Resolve<IRewardManager>();
        StoreData = container.Resolve<IStaticDataManager>().GetAllData<IStoreData>().FirstOrDefault() ?? new StoreData();
    }

    /// <summary>Empty in a content that has none.</summary>
    public IStoreData StoreData { get; }

    public StoreSavedData SavedData => PlayerSaveState.Instance.CurrentSave.StoreSavedData;

    /// <summary>Whether the market has hard currency for nothing: a pack that is left today, or a coupon's.</summary>
    public bool HasHardCurrencyLeft => _dependencyContainer.TryResolveNullable<CouponSaleService>()?.CanShowCouponSale() == true
        || Array.Exists(StoreData.HardCurrencyOptions, id => !TakenToday.IsTaken(id));

    private static DailyPacksSaveData TakenToday => PlayerSaveState.Instance.Root.SharedSave.DailyPacksSaveData;

    private IActionManager Bus => _dependencyContainer.Resolve<IActionManager>();

    /// <summary>Pays for a crate and shows it being opened.</summary>
    public void BuyCooler(PurchaseReward coolerData)
    {
        if (TellIfShortOf(coolerData.cost)) return;
        _entityStats.RemoveCurrencyAmount(_entityStats.HardCurrencyId!, coolerData.cost, coolerData.id);
        var grant = Bus.GetAction<StoreCoolerRewardAction>();
        grant.Load(coolerData);
        grant.Do();
        CoolerVisualData visuals = coolerData.GetVisuals() ?? VisualDataManager.Instance.GetCoolerVisualData(coolerData.VisualDataSlot)!;
        _screenManager.ShowModal<CoolerModal>(forceToTopOfQueue: false)?.Initialize(grant.rewardResults.ToArray(), visuals, "premium_cooler", coolerData.id);
    }

    public void ShowGetMoreCurrencyModal(ICurrency currency) =>
        _screenManager.ShowModal<GetMoreCurrencyModal>(forceToTopOfQueue: false)?.Initialize(currency);

    /// <summary>Shows the free crate being opened, whose rewards the player has already.</summary>
    public CoolerModal? TimedCoolerRewardModal(CurrencyAmount[] rewards, CoolerVisualData coolerVisualData)
    {
        var modal = _screenManager.ShowModal<CoolerModal>(forceToTopOfQueue: false);
        modal?.Initialize(rewards, coolerVisualData, "free_cooler", coolerVisualData.id);
        // The crate is claimed only after this call: saved now, it could be opened twice.
        SaveInNextFrame().DoNotAwait();
        return modal;
    }

    /// <param name="currencyLabel">How many such time skips the player holds, as the tile says it.</param>
    public void OpenTimeSkip(SkipTimeOption option, CurrencyDataAsset currencyType, string currencyLabel, bool shouldShowBuyModal)
    {
        IProcessTimeSkipModal? modal = shouldShowBuyModal
            ? _screenManager.ShowModal<BuyTimeSkipModal>(forceToTopOfQueue: false)
            : _screenManager.ShowModal<UseTimeSkipModal>(forceToTopOfQueue: false);
        modal?.Initialize(option, currencyType, null, false, currencyLabel);
        AnalyticsMediator.Report(platform => platform.OnTimeSkipView(option.TimeAmount, option.PurchaseTier, option.OfferId, option.Cost));
    }

    /// <summary>Skips the time, for a time skip that the player holds or else for hard currency.</summary>
    public void BuyTimeSkip(SkipTimeOption option, CurrencyDataAsset currencyType)
    {
        bool isHeld = _entityStats.GetCurrency(currencyType.id)?.currencySavedData?.amount >= 1;
        if (!isHeld && TellIfShortOf(option.Cost)) return;

        string source = "time_skip_$" + option.OfferId;
        CurrencyManuallySprayedEvent spray = PayEarningsOf(option.TimeAmount, source);
        if (isHeld) _entityStats.RemoveCurrencyAmount(currencyType.id, 1, source);
        else _entityStats.RemoveCurrencyAmount(_entityStats.HardCurrencyId!, option.Cost, source);
        _screenManager.ShowModal<TimeSkippedInterstitialModal>(forceToTopOfQueue: false)?.Initialize(option, spray, currencyType);

        var skipped = Bus.GetEvent<TimeSkipEvent>();
        skipped.TimeSkipped = option.TimeAmount;
        _dependencyContainer.Resolve<ActionLayer>().OnTimeSkipPurchased?.Invoke(skipped);
        Bus.QueueEvent(skipped);
        AnalyticsMediator.Report(platform => platform.OnTimeSkipPurchased(option.TimeAmount, option.PurchaseTier, option.OfferId, option.Cost));
    }

    /// <summary>Asks whether the player wants the pack.</summary>
    public void OpenBuyUpgradeCurrency(UpgradeCurrencyOption option)
    {
        if (_screenManager.ShowModal<BuyCurrencyModal>(forceToTopOfQueue: false) is not { } modal) return;
        Sprite? icon = _entityStats.GetCurrency(option.RewardCurrency)!.GetVisuals()!.PurchaseTiers[option.PurchaseTier].thumbnail;
        modal.OnConfirm += () => BuyUpgradeCurrency(option, modal.PositiveButton!.Node.Center());
        modal.Initialize(icon, option.Amount, option.RewardCurrency);
        modal.ShowCost(option.Cost);
    }

    /// <param name="location">Where the currency flies from.</param>
    public void BuyUpgradeCurrency(UpgradeCurrencyOption option, Vector2 location)
    {
        if (TellIfShortOf(option.Cost)) return;
        string source = $"Buy_{option.Amount}";
        _entityStats.AddCurrencyAmount(option.RewardCurrency, option.Amount, source, location, SprayVisuals.Enabled, option.ParticleCount);
        _entityStats.RemoveCurrencyAmount(option.PurchaseCurrency, option.Cost, source);
    }

    public void BuyHardCurrency(IStoreOfferData offer) => TakePack(offer).DoNotAwait();

    public void BuyAdTicketsCurrency(IStoreOfferData offer) => TakePack(offer).DoNotAwait();

    /// <summary>Takes a pack while a coupon is active. A pack of the sale uses the coupon up.</summary>
    public async Task BuyHardCurrencyAsync(IStoreOfferData offer)
    {
        try
        {
            await TakePack(offer, withCoupon: offer.StoreProductId.Contains("coupon_pack"));
        }
        catch (Exception failure)
        {
            Debug.Log($"[Coupon Sale] Exception {failure} caught on BuyHardCurrencyAsync");
        }
    }

    /// <summary>Whether the player has to wait until tomorrow for it. A coupon's pack is another one.</summary>
    public bool IsTakenToday(IStoreOfferData offer) => TakenToday.IsTaken(offer.id);

    public void ShowFreeOffersModal() => _screenManager.ShowModal<FreeOffersModal>(forceToTopOfQueue: false);

    /// <summary>What the offer holds; nothing when its reward is unknown.</summary>
    public CurrencyAmount[] ContentsOf(IStoreOfferData offer) => _rewardManager.GetReward(offer.RewardId)?.CalculateRewards(1, null) ?? [];

    /// <summary>Gives the player what the offer holds: one plain currency with a receipt, anything else in a crate. False when it holds nothing.</summary>
    public bool TryGrant(IStoreOfferData offer, out Modal? shown)
    {
        shown = null;
        CurrencyAmount[] contents = ContentsOf(offer);
        if (contents.Length == 0) return false;

        bool isPlain = contents is [var only] && _entityStats.GetCurrency(only.currencyId) is not IUpgradeableCurrency;
        SprayVisuals spray = isPlain ? SprayVisuals.ManuallyCalled : SprayVisuals.Disabled;
        // The crate comes first, so that the dialogs about new cards wait behind it.
        var crate = isPlain ? null : _screenManager.ShowModal<CoolerRewardModal>(forceToTopOfQueue: false);
        foreach (CurrencyAmount amount in contents)
            _entityStats.AddCurrencyAmount(amount.currencyId, amount.currencyAmount, OfferSource, Vector2.Zero, spray, ParticleCount.Default);
        crate?.SetReward(contents);
        var receipt = isPlain ? _screenManager.ShowModal<PurchaseCompleteModal>(forceToTopOfQueue: false) : null;
        receipt?.SetReward(contents[0].currencyId, contents[0].currencyAmount, OfferSource);
        shown = isPlain ? receipt : crate;
        return true;
    }

    private static async Task SaveInNextFrame()
    {
        await Task.Yield();
        await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false);
    }

    /// <summary>Whether the player has less hard currency than that; if so, a dialog says where to get more.</summary>
    private bool TellIfShortOf(double cost)
    {
        if (_entityStats.HardCurrencyAmount >= cost) return false;
        ShowGetMoreCurrencyModal(_entityStats.HardCurrency!);
        return true;
    }

    /// <summary>The earnings are booked at once; the event that shows them waits for the player.</summary>
    private CurrencyManuallySprayedEvent PayEarningsOf(double seconds, string source)
    {
        _entityStats.SkipNonAutomatedGeneratorsForward(seconds);
        double earnings = _entityStats.CalculateEarningsAt(seconds);
        _entityStats.AddCurrencyAmount(_entityStats.GameCurrencyId!, earnings, source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);
        var spray = Bus.GetEvent<CurrencyManuallySprayedEvent>();
        spray.currency = _entityStats.GameCurrency!;
        spray.source = source;
        spray.difference = earnings;
        return spray;
    }

    private async Task TakePack(IStoreOfferData offer, bool withCoupon = false)
    {
        if (_packReceipt.Exists() || IsTakenToday(offer) || !TryGrant(offer, out _packReceipt)) return;
        if (withCoupon) UseUpCoupon();
        else TakenToday.Take(offer.id);
        AnalyticsMediator.Report(platform => platform.OnPurchasePromotionPurchase(offer, offer.id, 0, false, offer.id, false));
        await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false);
    }

    private void UseUpCoupon()
    {
        _screenManager.GetActiveScreen?.Refresh();
        CouponSaleSaveData.Instance!.couponLastBoughtDate = TimerUtil.Now;
        if (_screenManager.CurrentScreen == GameScreen.Type.StoreScreen) _screenManager.GetActiveScreen?.RefreshHC();
    }
}
