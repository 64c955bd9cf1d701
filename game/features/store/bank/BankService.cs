/*
 * Fills a bank from soft currency spending and pays it out on a claim. Load subscribes to the end
 * of stage loading, which runs Initialize: it takes the save and the configuration, checks the
 * unlock condition, picks the profile by claim count and only then listens to spending. Each spend
 * goes through OnCurrencyAdded to Fill, which moves the amount along the profile's curve.
 * ClaimBank pays, moves on to the next profile and queues a BankClaimedEvent. Load has to come
 * before Initialize, which relies on the services resolved there.
 */
using System.Numerics;
using Core;
using Core.Analytics;
using Services.StoreService;
using UI;
using UI.Modals;

namespace Veltrane;

/// <summary>The piggy bank: it fills as the player spends soft currency, and pays out in the same. After a few claims it is gone.</summary>
public class BankService : IService
{
    public const int CoolerVisualDataSlot = 7;
    public const int BestDealAmount = 2500;

    /// <summary>The bank grew: told what it held before, and by how much.</summary>
    public Action<double, double>? OnBankAwarded;

    /// <summary>
    /// Kept apart because Initialize renews the spending subscription, while the loading one must
    /// survive to trigger Initialize again.
    /// </summary>
    private readonly Subscriptions _loading = new(), _spending = new();
    private DependencyContainer _container = null!;
    private IActionManager _actionManager = null!;
    private EntityStats _entityStats = null!;
    private IStaticDataManager _staticData = null!;
    private IBankConfigurationData? _configuration;
    private BankProfileData? profileData;
    private BankSaveData _saveData = new();
    private ICondition? _bankUnlockCondition;

    public enum CurrencyTypes
    {
        upgrade,
        hard,
    }

    /// <summary>False after the last claim.</summary>
    public bool BankEnabled { get; private set; } = true;

    /// <summary>
    /// Asks the condition anew at each read; false while none has been found.
    /// </summary>
    public bool BankUnlocked => _bankUnlockCondition is { ConditionMet: true };

    public double Amount => _saveData.amount;

    /// <summary>Since the last claim.</summary>
    public double SpendAmount => _saveData.spendAmount;

    public int ClaimCount => _saveData.claimCount;

    /// <summary>
    /// Zero without a configuration, and held at zero if the limit is below the claims made: a
    /// limit of 3 after 5 claims gives 0.
    /// </summary>
    public int ClaimsLeft => Math.Max(0, (_configuration?.maxPurchaseCount ?? 0) - ClaimCount);

    public void Load(Action<IService>? callback = null)
    {
        // Drops earlier subscriptions, so that a second Load doesn't make Initialize run twice per
        // stage.
        Cleanup();
        _container = PexilLoader.Instance.DependencyContainer!;
        _actionManager = _container.Resolve<IActionManager>();
        _staticData = _container.Resolve<IStaticDataManager>();
        _loading.Add<LoadStageCompleteEvent>(_actionManager, _ => Initialize());
    }

    public void Cleanup()
    {
        _loading.Clear();
        _spending.Clear();
    }

    /// <summary>Runs after every load of a stage. A bank that is locked then stays so until the next.</summary>
    public void Initialize()
    {
        // Comes before the early returns, so that a stage without a usable bank doesn't go on
        // filling through the previous subscription.
        _spending.Clear();
        _entityStats = _container.Resolve<EntityStats>();
        _saveData = PlayerSaveState.Instance.CurrentSave.BankSaveData;
        string? id = _entityStats.CurrentContent?.contentData.BankConfigurationId;
        if (string.IsNullOrWhiteSpace(id)) return;
        _configuration = _staticData.GetData<IBankConfigurationData>(id);
        if (_configuration is null)
        {
            Debug.LogError("Could not find bank config asset with id " + id);
            return;
        }
        CheckIfUnlocked(_container);
        if (!BankUnlocked) return;
        BankEnabled = ClaimCount < _configuration.maxPurchaseCount;
        if (!BankEnabled) return;
        UpdateProfile();
        _spending.Add<CurrencyChangedEvent>(_actionManager, OnCurrencyAdded);
        RegisterOffer();
        var initialized = _actionManager.GetEvent<BankInitializedEvent>();
        initialized.Service = this;
        _actionManager.QueueEvent(initialized);
    }

    public void CheckIfUnlocked(DependencyContainer container)
    {
        string id = container.Resolve<ISharedContent>().SharedContentData.BankUnlockConditionId;
        // If the lookup fails, a condition found earlier stays in force.
        if (container.Resolve<IConditionManager>().GetCondition(id) is { } condition) _bankUnlockCondition = condition;
        else Debug.LogError("Could not link the unlock condition to a loaded condition");
    }

    /// <summary>Takes up the profile that is due after so many claims. Without one the bank is gone.</summary>
    public void UpdateProfile()
    {
        // The claim count is the index: no claims takes profile 0, one claim takes profile 1.
        if (!_configuration!.TryGetProfile(ClaimCount, out profileData))
        {
            BankEnabled = false;
            return;
        }
        profileData.Offer = _staticData.GetData<IStoreOfferData>(profileData.storeOfferId);
        // Only raises the amount, so a partly filled bank keeps its content when a stage loads.
        // NaN fails this comparison and is left for Fill to replace.
        if (Amount < profileData.startingAmount) _saveData.amount = profileData.startingAmount;
    }

    public void OnCurrencyAdded(CurrencyChangedEvent change)
    {
        // Spending arrives as a negative difference, so its sign is turned for Fill. Once the bank
        // has ended, the next change drops the subscription.
        if (!BankEnabled) _spending.Clear();
        else if (change.difference < 0 && change.currency.currencyData.id == _entityStats.SoftCurrencyId) Fill(profileData!, -change.difference);
    }

    /// <summary>Takes the bank's offer, which claims it.</summary>
    public async Task StartPurchasingBank()
    {
        if (profileData is { Offer: { } offer }) await _container.Resolve<PromotionsManager>().PurchasePromotion(offer, profileData.purchaseAnalyticOverrideId);
        else _container.Resolve<ScreenManager>().ShowModal<PromoNotFoundModal>(forceToTopOfQueue: false);
    }

    /// <summary>Pays what the bank holds, shows it like a crate, and begins the next filling.</summary>
    public void ClaimBank()
    {
        // Only whole units are paid: 1750.8 pays 1750. Taken first, because the lines below
        // overwrite the amount.
        double awarded = Math.Floor(Amount);
        int claims = ++_saveData.claimCount;
        if (claims >= _configuration!.maxPurchaseCount) BankEnabled = false;
        // Set outright, because UpdateProfile only raises the amount and would leave a fuller bank
        // as it was.
        if (_configuration.TryGetProfile(claims, out BankProfileData? next)) _saveData.amount = next.startingAmount;
        _saveData.spendAmount = 0;
        UpdateProfile();

        string currencyId = _entityStats.SoftCurrencyId!;
        _entityStats.AddCurrencyAmount(currencyId, awarded, "piggy_bank", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        AnalyticsMediator.Report(platform => platform.OnBankClaimed(awarded, claims));
        _container.Resolve<ScreenManager>().ShowModal<CoolerModal>(forceToTopOfQueue: false)?.Initialize(
            [new CurrencyAmount(currencyId, awarded)], VisualDataManager.Instance.GetCoolerVisualData(CoolerVisualDataSlot)!, "piggy_bank", "");
        var claimed = _actionManager.GetEvent<BankClaimedEvent>();
        claimed.amountAwarded = awarded;
        _actionManager.QueueEvent(claimed);
    }

    private void RegisterOffer()
    {
        // The saved flag limits this report to once per save; without an offer the flag stays
        // unset and a later Initialize tries again.
        if (!BankEnabled || _saveData.hasUnlocked || profileData is not { Offer: { } offer }) return;
        string offerId = string.IsNullOrWhiteSpace(profileData.purchaseAnalyticOverrideId) ? offer.id : profileData.purchaseAnalyticOverrideId;
        AnalyticsMediator.Report(platform => platform.OnPurchasePromotionOffer(offer, offerId, 0, offerId));
        _saveData.hasUnlocked = true;
    }

    private void Fill(BankProfileData profile, double spent)
    {
        // The curve gives totals, so one spend earns the difference between two points on it. With
        // the profile's defaults, the first 900 spent adds 750; by 14400 in total, 16 times as
        // much, the sum has only doubled to 1500.
        double reward = profile.FilledBy(SpendAmount + spent) - profile.FilledBy(SpendAmount);
        double previous = double.IsNaN(Amount) ? profile.startingAmount : Amount;
        _saveData.spendAmount += spent;
        _saveData.amount = previous + reward;
        if (PexilRemoteConfig.Instance.BankPurchasingEnabled) AnalyticsMediator.Report(platform => platform.OnBankEarned(previous, reward, ClaimCount));
        // Listeners hear only of whole steps: 1000.2 to 1000.9 is silent, 1000.9 to 1001.1 is
        // told.
        if (Math.Truncate(Amount) > Math.Truncate(previous)) OnBankAwarded?.Invoke(previous, reward);
    }
}
