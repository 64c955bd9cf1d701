/*
 * Holds a Promotion for each record whose condition is known, and moves it from waiting to being
 * on offer. The constructor runs Initialize, which builds them and lets TriggerOrWait trigger
 * each, subscribe to its condition or store it for FireStoredGlobalPromos. TriggerPromotion writes
 * the save data, reports the offer, raises OnChange and may open the dialog. From then on the
 * engine's updates drive the check for expiry, while the getters filter by Available. Cleanup ends
 * the subscriptions; without it the engine and the screen manager would go on calling this
 * manager.
 */
using Core;
using Core.Analytics;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Veltrane.PromotionData;

namespace Services.StoreService;

/// <summary>Triggers the special offers of the loaded stage, lets them expire, and grants them. Every stage has a new one.</summary>
public partial class PromotionsManager
{
    private readonly DependencyContainer _dependencies;
    /// <summary>
    /// The order counts: where several promotions qualify, the getters and the last chance take the
    /// first.
    /// </summary>
    private readonly OrderedDictionary<string, Promotion> _promotions = [];

    /// <summary>Wait until the player enters an event.</summary>
    private readonly List<PromotionData> _storedGlobalPromos = [];

    private ITimerService _timerService = null!;
    private ScreenManager _screenManager = null!;
    private EntityStats _entityStats = null!;
    private IEngineEventListener _engine = null!;

    /// <summary>
    /// Promotions can be triggered in here already. Whoever subscribes to OnChange afterwards has
    /// missed those and must read the present state first.
    /// </summary>
    public PromotionsManager(DependencyContainer dependencies)
    {
        _dependencies = dependencies;
        Initialize();
    }

    /// <summary>A promotion has come, gone or been taken.</summary>
    public event Action? OnChange;

    /// <summary>
    /// Collects the actions that end the subscriptions to conditions, one for each promotion that
    /// waits.
    /// </summary>
    public event Action? onCleanup;

    /// <summary>By id, in the designers' order.</summary>
    public IReadOnlyDictionary<string, Promotion> Promotions => _promotions;

    /// <summary>The types whose introduction the player has had, in the town or in the event.</summary>
    public static List<IconOptions> IntroducedTypes(bool inEvent) =>
        inEvent ? PlayerSaveState.Instance.Root.MainSave.CompletedEventPromoTypes : PlayerSaveState.Instance.Root.MainSave.CompletedMainPromoTypes;

    /// <summary>
    /// Nothing is left to do here, because the constructor has set everything up.
    /// </summary>
    public void Load(Action<IService>? callback = null)
    {
    }

    /// <summary>
    /// onCleanup is emptied after the call, so that a second Cleanup doesn't end the same
    /// subscriptions again.
    /// </summary>
    public void Cleanup()
    {
        onCleanup?.Invoke();
        onCleanup = null;
        _engine.OnUpdate -= OnUpdate;
        _engine.OnApplicationPaused -= OnPause;
        _screenManager.OnScreenChange -= OnScreenChange;
        _screenManager.OnModalChange -= TryShowingLastChance;
    }

    /// <param name="retroActivation">Its day has passed: it is reported, but not offered.</param>
    public void TriggerPromotion(string promotionId, bool allowPopups, bool retroActivation)
    {
        Promotion promotion = Promotions.VerboseGet(promotionId, "promotions");
        (PromotionSaveData save, PromotionData data) = (promotion.Save, promotion.Data);
        // A condition may report more than once; this check keeps a running offer from being
        // restarted with a new startTime and id.
        if (WhyNotTrigger(promotion) is { } reason)
        {
            Debug.LogWarning($"Didn't trigger promo {promotionId} because it {reason}");
            return;
        }
        // A past promotion keeps active unset, so it never counts as Available through this call.
        if (retroActivation) save.hasShown = false;
        else (save.active, save.startTime) = (true, _timerService.timestampInMilliseconds);
        // A new id for each run. The later reports of a last chance or a purchase read it from the
        // save data and so can be matched with this one.
        string run = save.uniqueId = Chance.NewId().ToString();
        AnalyticsMediator.Report(platform => platform.OnPurchasePromotionOffer(promotion.StoreOfferData, promotionId, data.duration, run));
        OnChange?.Invoke();

        // Only the dialog is skipped here; the promotion has been triggered and announced by now.
        if (!data.showPopupOnTrigger || !allowPopups || !_screenManager.ModalReady<PromotionConfirmationModal>()) return;
        // A type that the player hasn't been introduced to gets no offer dialog yet; the listeners
        // are told once more instead.
        if (data.showIntroPlotPoint && !IntroducedTypes(_entityStats.IsInEvent).Contains(data.displayIcon)) OnChange?.Invoke();
        else if (!retroActivation) DisplayPromotionPopup(promotion, lastChance: false);
    }

    /// <summary>
    /// The purchase condition is asked at each call, as its answer may have changed since the
    /// promotion began to wait.
    /// </summary>
    public void TriggerPromotionIfPurchaseConditionMet(PromotionData data, IConditionManager conditionManager, bool popup)
    {
        if (IsPurchaseConditionMet(data, conditionManager)) TriggerPromotion(data.id, popup, retroActivation: false);
    }

    /// <summary>Triggers what has waited for the player to enter an event.</summary>
    public void FireStoredGlobalPromos()
    {
        // Emptying the list afterwards makes a second call do nothing.
        foreach (PromotionData data in _storedGlobalPromos) TriggerPromotion(data.id, allowPopups: true, retroActivation: false);
        _storedGlobalPromos.Clear();
    }

    /// <summary>
    /// Null when no dialog could be shown or popupModal has an unknown value. The latter is logged
    /// rather than thrown, so the trigger that led here still completes.
    /// </summary>
    public PromotionConfirmationModal? DisplayPromotionPopup(Promotion promotion, bool lastChance)
    {
        PromotionConfirmationModal? modal = null;
        switch (promotion.Data.popupModal)
        {
            case PopupModalOptions.FireModal:
                modal = _screenManager.ShowModal<PromotionConfirmationModal>(forceToTopOfQueue: false);
                break;
            case PopupModalOptions.SpecialOfferModal:
                modal = _screenManager.ShowModal<SpecialOfferConfirmationModal>(forceToTopOfQueue: false);
                break;
            default:
                Debug.LogException(new ArgumentOutOfRangeException(nameof(promotion), promotion.Data.popupModal, "There is no such dialog"));
                break;
        }
        modal?.Initialize(promotion, lastChance, this);
        return modal;
    }

    public Promotion? GetAvailablePromotion() => _promotions.Values.FirstOrDefault(promotion => promotion.Available);

    /// <summary>The first on offer that is of one of those types.</summary>
    public Promotion? GetAvailablePromotion(IconOptions promotionType, string? omitId = null) => _promotions.Values.FirstOrDefault(
        promotion => promotion.Available && promotionType.HasFlag(promotion.Data.displayIcon) && promotion.Data.id != omitId);

    /// <summary>What is on offer and belongs on that screen.</summary>
    public IEnumerable<Promotion> ShownOn(GameScreen.Type screen) =>
        _promotions.Values.Where(promotion => promotion.Available && promotion.Data.IsShownOn(screen));

    /// <summary>
    /// No purchase condition counts as met, but an id that yields no condition counts as unmet.
    /// </summary>
    private static bool IsPurchaseConditionMet(PromotionData data, IConditionManager conditions) =>
        string.IsNullOrEmpty(data.purchaseCondition) || conditions.GetCondition(data.purchaseCondition) is { ConditionMet: true };

    /// <summary>
    /// The text completes the warning's "because it"; null means that nothing stands in the way.
    /// The check for expiry uses it too, to tell whether a condition is still worth asking.
    /// </summary>
    private static string? WhyNotTrigger(Promotion promotion) => promotion switch
    {
        { Save.active: true } => "is already active",
        { IsUsedUp: true } => "has already been consumed",
        { Data.singleUse: true, Save.expired: true } => "has already expired",
        _ => null,
    };

    /// <summary>
    /// Two records that name the same offer give one error with both ids and the result true, upon
    /// which Initialize builds no promotions at all.
    /// </summary>
    private static bool ReportSharedOffers(PromotionData[] records)
    {
        var shared = records.GroupBy(data => data.offerId).Where(group => group.Count() > 1).ToList();
        foreach (var group in shared) Debug.LogError($"The offer {group.Key} belongs to several promotions: {string.Join(", ", group.Select(data => data.id))}");
        return shared.Count > 0;
    }

    private void Initialize()
    {
        _timerService = _dependencies.Resolve<ITimerService>();
        _screenManager = _dependencies.Resolve<ScreenManager>();
        _entityStats = _dependencies.Resolve<EntityStats>();
        _engine = _dependencies.Resolve<IEngineEventListener>();
        // Subscribed before the early return below, so Cleanup has the same work to do whether or
        // not there are offers. The handlers cope with an empty _promotions.
        _engine.OnUpdate += OnUpdate;
        _engine.OnApplicationPaused += OnPause;
        _screenManager.OnScreenChange += OnScreenChange;
        _screenManager.OnModalChange += TryShowingLastChance;

        PromotionData[] records = _dependencies.Resolve<IStaticDataManager>().GetAllData<PromotionData>();
        if (!Start.Options.Offers || ReportSharedOffers(records)) return;
        var conditions = _dependencies.Resolve<IConditionManager>();
        foreach (PromotionData data in records)
        {
            // The registry has reported a condition that it doesn't know.
            if (conditions.GetCondition(data.condition) is not { } condition) continue;
            // It must be in _promotions before TriggerOrWait runs, because TriggerPromotion looks
            // it up by id.
            var promotion = _promotions[data.id] = new Promotion(_timerService)
            {
                Save = PlayerSaveState.Instance.CurrentSave.Promotions.DefaultGet(data.id),
                Data = data,
                StoreOfferData = _dependencies.Resolve<IStoreManager>().GetStoreOffer(data.offerId).Data,
                condition = condition,
                EventCalendar = _dependencies.TryResolveNullable<IEventCalendar>(),
            };
            // An offer still active in the save simply goes on; triggering is for those that are
            // neither running, expired nor used up.
            if (promotion is { Save: { active: false, expired: false }, IsUsedUp: false }) TriggerOrWait(promotion, conditions);
        }
        // Settles what ran out while the game was closed, without waiting for the first update.
        CheckForExpiredPromotions();
    }

    /// <summary>
    /// Decides between waiting for the condition, triggering now, and holding a global promotion
    /// back until the player has seen the event's tips.
    /// </summary>
    private void TriggerOrWait(Promotion promotion, IConditionManager conditions)
    {
        PromotionData data = promotion.Data;
        if (!promotion.condition.ConditionMet || !IsPurchaseConditionMet(data, conditions))
        {
            // Popups are allowed here, since the condition is met during play; one already met at
            // loading is triggered without them, unless it is global.
            onCleanup += _dependencies.Resolve<IActionManager>().SubscribeEventListener<ConditionMetEvent>(
                _ => TriggerPromotionIfPurchaseConditionMet(data, conditions, popup: true), promotion.condition);
        }
        else if (data.displayIcon != IconOptions.GlobalPromo)
        {
            // With the current stage at 5, a promotion of stage 3 is past and only reported, while
            // one of stage 5 is offered. Offers for new players are exempt, whatever their
            // StageIndex.
            bool isPast = data.displayIcon != IconOptions.NewPlayerOffer && promotion.StageIndex < _entityStats.CurrentStageIndex;
            TriggerPromotion(data.id, allowPopups: false, retroActivation: isPast);
        }
        else if (PlayerSaveState.Instance.Root.EventSave.EventTipsSeen)
        {
            TriggerPromotion(data.id, allowPopups: true, retroActivation: false);
        }
        else
        {
            _storedGlobalPromos.Add(data);
        }
    }

    /// <summary>
    /// The frame times aren't needed: the remaining time comes from timestamps and not from adding
    /// up frames.
    /// </summary>
    private void OnUpdate(float deltaTime, float unscaledDeltaTime) => CheckForExpiredPromotions();

    /// <summary>
    /// Tries on pausing and on resuming alike; TryShowingLastChance itself checks whether the
    /// moment suits.
    /// </summary>
    private void OnPause(bool paused) => TryShowingLastChance();

    private void OnScreenChange(GameScreen.Type screen) => TryShowingLastChance();
}
