/*
 * Builds the store and keeps it current while it is open. Initialize resolves the services, fills
 * the stalls from top to bottom, registers the anchors and subscribes to changes; _initialized
 * turns true last and lets OnEnabled, OnAppPaused and OnFrame do their work. OnEnabled brings
 * offers and packs up to date and starts Settle, which changes the frame rate and switches off
 * garbage collection; OnDisabled takes both back. Fill wraps the stalls for offers and hard
 * currency, so a failure there doesn't stop the others.
 */
using System.Collections;
using Core;
using Services.StoreService;
using Veltrane;

namespace UI.Screens;

/// <summary>
/// The market: one long list of stalls, each as high as what stands in it. A stall that can't be filled is hidden, and leaves the
/// others as they are.
/// </summary>
public partial class StoreScreen : GameScreen
{
    private const int SmoothFrameRate = 60;

    [Authored]
    private ScrollView _scrollRect = null!;

    [Authored]
    private SceneObject _timedCardsContainer = null!;

    [Authored]
    private StoreTimedCardsSet _storeTimedCardsSet = null!;

    [Authored]
    private LayoutRect _coolerSectionRect = null!;

    [Authored]
    private LayoutRect _coolersParent = null!;

    [Authored]
    private Template _premiumCoolerTemplate = null!;

    [Authored]
    private Template _timedCoolerTemplate = null!;

    /// <summary>Stands in place of the time skips while no business runs by itself.</summary>
    [Authored]
    private SceneObject _timeSkipNoAutomated = null!;

    [Authored]
    private LayoutRect _timeSkipOptionParent = null!;

    [Authored]
    private Template _timeSkipOption = null!;

    /// <summary>Ids of what the player can hold of each option, in the order of the store's options.</summary>
    [Authored]
    private string[] _timeSkipCurrencies = null!;

    /// <summary>
    /// Indexed by the PurchaseTier of an option, so with three pictures the tiers 0 to 2 are valid.
    /// </summary>
    [Authored]
    private Sprite[] _timeSkipTiers = null!;

    [Authored]
    private Button _freeHardCurrencyButton = null!;

    /// <summary>Of the stalls that the game jumps to. The free crate brings its own.</summary>
    [Authored]
    private Anchor[] _anchors = null!;

    private readonly List<TimeSkipStoreItem> _spawnedTimeSkipItems = [];
    private readonly List<TimedCoolerStoreItem> _spawnedTimedCoolers = [];
    private readonly List<PremiumCoolerStoreItem> _spawnedPremiumCoolers = [];
    private Store _store = null!;
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    /// <summary>
    /// False for one enabling after a timed crate is bought, so the list then stays where it was;
    /// OnEnabled sets it back to true.
    /// </summary>
    private bool _autoscrollNext = true;
    /// <summary>
    /// The frame rate to give back. Null means that Settle hasn't changed it, and OnDisabled then
    /// leaves it alone.
    /// </summary>
    private int? _gameFrameRate;

    /// <summary>
    /// JumpToAnchor passes the name of a member, not its number, as the key of an anchor: TimeSkip
    /// becomes "TimeSkip". Renaming a member therefore needs the anchor's key to change with it.
    /// </summary>
    public enum StoreAnchors
    {
        TimerCards = 0,
        Coolers = 1,
        TimerCooler = 2,
        TimeSkip = 3,
        BuyUpgradeCurrency = 4,
        BuyHardCurrency = 5,
        AdTicketsCurrency = 6,
    }

    /// <summary>The section that the screen was last asked to scroll to.</summary>
    public StoreAnchors? Anchor { get; private set; }

    public override void Initialize(DependencyContainer container)
    {
        // Stays false until the end, so the screen's callbacks don't touch services and displays
        // that aren't set yet. If a step throws, it remains false.
        _initialized = false;
        base.Initialize(container);
        _store = container.Resolve<Store>();
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _promotionsManager = container.Resolve<PromotionsManager>();
        _couponSaleService = container.TryResolveNullable<CouponSaleService>();

        SpawnTimedCards();
        SpawnCoolers();
        SpawnTimeSkips();
        InitializePacks();
        SpawnOffers();
        // Has to follow SpawnCoolers, which creates the crates whose anchors are added here, and
        // precede the handler's own Initialize.
        foreach (Anchor anchor in _anchors.Concat(_spawnedTimedCoolers.Select(cooler => cooler.Anchor))) AnchorHandler!.AddAnchor(anchor);
        AnchorHandler!.Initialize();
        _freeHardCurrencyButton.Clicked.Add(ShowFreeOffers);
        _screenManager.OnModalChange += RefreshFreeOffers;
        _couponSaleService?.OnCouponStateChanged += UpdateCouponUI;
        _initialized = true;
    }

    /// <summary>Time skips pay what is earned without the player, so they are only sold once something is.</summary>
    public override void Refresh()
    {
        bool isAutomated = _entityStats.HasAutomated;
        _timeSkipNoAutomated.SetActive(!isAutomated);
        _timeSkipOptionParent.Object.SetActive(isAutomated);
        RefreshFreeOffers();
    }

    public override void Hide() => _screenManager.CurrentScreen = Type.MainScreen;

    public void JumpToAnchor(StoreAnchors anchor)
    {
        Anchor = anchor;
        // The height of a stall depends on its content, so the layout is brought up to date before
        // the jump.
        Layout.Update();
        AnchorHandler?.GoToAnchor(anchor.ToString());
    }

    public TimedCoolerStoreItem GetTimedCooler(int index) => _spawnedTimedCoolers[index];

    /// <summary>
    /// Indexes follow the order of the store's SkipTimeOptions, as the tiles are spawned in that
    /// order.
    /// </summary>
    public TimeSkipStoreItem GetTimeSkipStoreItem(int index) => _spawnedTimeSkipItems[index];

    public PremiumCoolerStoreItem GetPremiumCooler(int index) => _spawnedPremiumCoolers[index];

    public void ShowFreeOffers() => DependencyContainer.Resolve<FreeOffers>().ShowWhatIsLeft(_screenManager);

    public void ShowOfferwall() => OfferWallPage.Start();

    protected override void OnEnabled()
    {
        if (_autoscrollNext) _scrollRect.VerticalPosition = 1;
        _autoscrollNext = true;
        if (_initialized)
        {
            SpawnOffers();
            // Also because a sale may have begun or ended meanwhile.
            RefreshHC();
        }
        StartRoutine(Settle());
    }

    protected override void OnAppPaused(bool paused)
    {
        // The player may come back to a sale.
        if (!paused && _initialized) RefreshHC();
    }

    protected override void OnFrame()
    {
        if (_initialized) _adTicketsCurrencyDisplay.Update();
    }

    protected override void OnDisabled()
    {
        // The screen may close before Settle has read the rate; then there is nothing to give
        // back. The collector is switched on in either case.
        if (_gameFrameRate is { } usual) GameTime.TargetFrameRate = usual;
        _gameFrameRate = null;
        GarbageCollector.Instance?.Enabled = true;
    }

    protected override void OnDestroyed()
    {
        _couponSaleService?.OnCouponStateChanged -= UpdateCouponUI;
        _screenManager.OnModalChange -= RefreshFreeOffers;
        _adTicketsCurrencyDisplay.Destroy();
    }

    private void RefreshFreeOffers()
    {
        // Nothing is asked while the screen is hidden, though modals elsewhere raise the event
        // too.
        if (Object.ActiveInTree) OfferWhatIsLeft().DoNotAwait();

        async Task OfferWhatIsLeft()
        {
            bool isAnyLeft = await DependencyContainer.Resolve<FreeOffers>().HasAnyLeft();
            // The answer comes after an await, by when the screen may have been destroyed.
            if (this.Exists()) _freeHardCurrencyButton.Object.SetActive(isAnyLeft);
        }
    }

    /// <summary>
    /// Works in steps after the screen is enabled: a frame and one second later the frame rate
    /// changes, and one more second later garbage collection goes off. It stays off while the
    /// screen is open, so what is allocated meanwhile isn't collected until OnDisabled.
    /// </summary>
    private IEnumerator Settle()
    {
        var second = new WaitSeconds(1);
        yield return null;
        yield return second;
        // Read only now: coming from a list of cards, its rate still holds at first.
        _gameFrameRate = GameTime.TargetFrameRate;
        GameTime.TargetFrameRate = SmoothFrameRate;
        yield return second;
        GarbageCollector.Instance?.Enabled = false;
    }

    /// <summary>Fills a stall, or hides it and reports why that failed.</summary>
    private static void Fill(SceneObject stall, string failed, Action fill)
    {
        try
        {
            // The stall is switched on before it is filled, so the action has the last word and
            // may switch it off again, as SpawnOffers does when there is nothing to offer.
            stall.SetActive(true);
            fill();
        }
        catch (Exception failure)
        {
            stall.SetActive(false);
            // The first exception is kept as the inner one, so its stack trace still leads to the
            // stall that failed.
            Debug.LogException(new InvalidOperationException(failed + failure.Message, failure));
        }
    }

    private void SpawnTimedCards()
    {
        // Only the first set of the stage is used. A stage with no sets, or with an empty list,
        // hides the container.
        ITimedCurrencySet? shelf = _entityStats.CurrentStage!.timedCurrencySets?.FirstOrDefault();
        _timedCardsContainer.SetActive(shelf is not null);
        if (shelf is null) return;
        _storeTimedCardsSet.Initialize(shelf, DependencyContainer.Resolve<IActionManager>(), _screenManager);
        // A missing condition counts as not met, so the cards are then locked.
        _storeTimedCardsSet.SetLockedState(_entityStats.StoreTrunkUnlockCondition is not { ConditionMet: true });
    }

    private void SpawnCoolers()
    {
        foreach (PurchaseReward crate in _entityStats.CurrentStage!.stageData.purchaseRewards)
        {
            var tile = _premiumCoolerTemplate.Create<PremiumCoolerStoreItem>(_coolersParent);
            tile.Initialize(crate, DependencyContainer);
            _spawnedPremiumCoolers.Add(tile);
        }
        if (_entityStats.StoreCoolerTimedReward is not null)
        {
            var tile = _timedCoolerTemplate.Create<TimedCoolerStoreItem>(_coolersParent);
            // Buying makes the next OnEnabled keep the scroll position.
            tile.Initialize(_store, onBuy: () => _autoscrollNext = false);
            _spawnedTimedCoolers.Add(tile);
        }
        // Counted after both kinds have been spawned, so the section shows if either gave a tile.
        _coolerSectionRect.Object.SetActive(_coolersParent.ChildCount > 0);
    }

    private void SpawnTimeSkips()
    {
        SkipTimeOption[] options = _store.StoreData.SkipTimeOptions;
        // Options and currency ids are paired by index, so a different length would give a tile
        // the wrong currency or none. This runs outside Fill: the exception ends Initialize before
        // the packs, offers and anchors are set up.
        if (options.Length != _timeSkipCurrencies.Length)
            throw new DataException($"The skipTimeOptions of \"{_store.StoreData.id}\" don't match the timeSkipCurrencies of StoreScreen.xml, one by one");
        foreach ((int index, SkipTimeOption option) in options.Index())
        {
            if (option.PurchaseTier >= _timeSkipTiers.Length) throw new DataException($"StoreScreen.xml has no timeSkipTiers for \"{option.OfferId}\"");
            var held = CurrencyDataAsset.Of((CurrencyData)_entityStats.GetCurrency(_timeSkipCurrencies[index])!.currencyData);
            var tile = _timeSkipOption.Create<TimeSkipStoreItem>(_timeSkipOptionParent);
            tile.Initialize(_timeSkipTiers[option.PurchaseTier], option, held, _entityStats, _store, DependencyContainer.Resolve<ActionLayer>());
            _spawnedTimeSkipItems.Add(tile);
        }
    }
}
