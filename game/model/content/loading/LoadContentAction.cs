/*
 * Runs the loading of a content as one fixed sequence in Do: the loader service builds the
 * objects, and each group goes to the manager that keeps it. Load must supply the content info
 * first, and the result stays in content until the action returns to its pool. Modifiers from
 * currencies and timed boosts gather in one list, so that a single call registers them.
 */
using Services.Advertising;

namespace Veltrane;

/// <summary>Builds a content and fills the registries with all that belongs to it. Its listeners hear of it when the content is there.</summary>
public class LoadContentAction(
    ICurrencyManager currencyManager, ILoaderService loaderService, IModifierManager modifierManager, IRewardManager rewardManager,
    IAdvertisingManager advertisingManager, ITimedRewardsManager timedRewardsManager, IEventContentManager eventContentManager,
    IActionManager actionManager, TradeService tradeService, BankService bankService, IStoreManager storeManager,
    ICollectorManager collectorManager)
    : PooledEvent, IAction
{
    private readonly List<IModifier> _modifiers = [];
    private ContentInfo _contentInfo = null!;

    public override Type[] dispatchAs => DispatchAs<LoadContentAction>.Own;

    /// <summary>The result.</summary>
    public IContent content { get; protected set; } = null!;

    /// <summary>The bank hears of the content like any listener.</summary>
    protected BankService BankService => bankService;

    public void Load(ContentInfo contentInfo)
    {
        _contentInfo = contentInfo;
        _modifiers.Clear();
    }

    public void Do()
    {
        // Registered before the rest is built, so that objects which are given the currency
        // manager can find their currencies in it.
        LoadCurrencies();
        content = loaderService.LoadContent(_contentInfo);
        _modifiers.AddRange(loaderService.LoadTimedBoosts());
        rewardManager.RegisterRewards(loaderService.LoadRewards(content));
        modifierManager.RegisterModifiers([.. _modifiers]);
        collectorManager.RegisterCollectors(loaderService.LoadCollectors(content.contentData.CollectorEntityIds));
        advertisingManager.RegisterPlacements(loaderService.LoadAdvertisingPlacement());
        timedRewardsManager.RegisterTimedRewards(loaderService.LoadTimedRewards());
        eventContentManager.RegisterEventSettings(loaderService.LoadEventSettings());
        // NewContentAction sets hasStarted when it runs, so a save that has started is not given
        // its starting amounts again.
        if (!content.contentSavedData.hasStarted)
            StartContent();
        tradeService.Initialize(content.TradeSet);
        storeManager.RegisterStoreOffers(loaderService.LoadStoreOffers());

        // Dispatched after the registrations above, so listeners can already look up what belongs
        // to the content.
        ContentInitializedEvent initialized = actionManager.GetEvent<ContentInitializedEvent>();
        initialized.content = content;
        actionManager.DispatchEventImmediate(initialized);
    }

    public override void OnReturnToPool()
    {
        _contentInfo = null!;
        content = null!;
        _modifiers.Clear();
    }

    private void LoadCurrencies()
    {
        ICurrency[] currencies = loaderService.LoadCurrencies();
        currencyManager.RegisterCurrencies(currencies);
        // Only currencies that are modifiers themselves join the list, such as the
        // UpgradeableCurrency that the loader makes for upgradeable data.
        _modifiers.AddRange(currencies.OfType<IModifier>());
    }

    private void StartContent()
    {
        NewContentAction action = actionManager.GetAction<NewContentAction>();
        action.Load(content);
        actionManager.QueueAction(action, this);
    }
}
