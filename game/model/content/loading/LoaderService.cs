/*
 * Turns static data records into running objects by joining each record with its saved state and
 * the managers it needs. Most loaders follow one path: look up the record by id, fetch the saved
 * entry from the current or the shared save, and pass both on in a parameter object. Larger
 * objects call the loaders of their parts, so a stage brings its generators, goals and timed
 * currency sets. The lookup helpers at the end decide what a missing record means: Record, Records
 * and OnlyRecord throw, while Find lets null through.
 */
using Core;

namespace Veltrane;

public class LoaderService(DependencyContainer container) : ILoaderService, IService
{
    /// <summary>
    /// Resolved once, when the service is constructed, so the container must be able to supply all
    /// of these by then.
    /// </summary>
    private readonly IActionManager _actionManager = container.Resolve<IActionManager>();
    private readonly IStaticDataManager _staticDataManager = container.Resolve<IStaticDataManager>();
    private readonly IDifficultyManager _difficultyManager = container.Resolve<IDifficultyManager>();
    private readonly IModifierManager _modifierManager = container.Resolve<IModifierManager>();
    private readonly ITimerService _timerService = container.Resolve<ITimerService>();
    private readonly ICurrencyManager _currencyManager = container.Resolve<ICurrencyManager>();
    private readonly IRewardManager _rewardManager = container.Resolve<IRewardManager>();
    private readonly IEconomy _economy = container.Resolve<IEconomy>();
    private readonly ICollectorEconomy _collectorEconomy = container.Resolve<ICollectorEconomy>();
    private readonly IEventContentManager _eventContentManager = container.Resolve<IEventContentManager>();

    /// <summary>
    /// Read anew at each use and not kept in a field, so objects built after the current save has
    /// changed get their entries from the new one.
    /// </summary>
    private static BaseSaveData CurrentSave => PlayerSaveState.Instance.CurrentSave;

    private static SharedSaveData SharedSave => PlayerSaveState.Instance.Root.SharedSave;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    public ISharedContent LoadSharedContent() => new SharedContent(OnlyRecord<ISharedContentData>());

    /// <summary>
    /// The type of the content record decides what is built: event data leads to an EventContent
    /// with milestones, other data to a plain Content.
    /// </summary>
    public virtual IContent LoadContent(ContentInfo contentInfo)
    {
        var data = OnlyRecord<IContentData>();
        ContentParameters parameters = data is IEventContentData eventData
            ? new EventContentParameters
            {
                eventContentManager = _eventContentManager,
                milestones = LoadMilestones(eventData.milestoneDataIds),
            }
            : new ContentParameters();
        // These values are needed by both kinds of content, so they are set once on whichever
        // parameter object was chosen above.
        parameters.contentData = data;
        parameters.contentSavedData = data.LoadSave();
        parameters.contentInfo = contentInfo;
        parameters.actionManager = _actionManager;
        parameters.timerService = _timerService;
        parameters.tradeSet = LoadTradeSet(data);
        parameters.collectorEntities = LoadCollectors(data.CollectorEntityIds);
        if (parameters is not EventContentParameters eventParameters)
            return new Content(parameters);
        var content = new EventContent(eventParameters);
        // Only event content has this second step, and it is finished before the caller gets the
        // object.
        content.Load();
        return content;
    }

    public IMilestone[] LoadMilestones(string[] milestoneDataIds) => Array.ConvertAll(milestoneDataIds, LoadMilestone);

    /// <summary>
    /// The saved entry is keyed by the id that was passed in, not by the record, so it can be
    /// fetched even when Find returns null.
    /// </summary>
    public IMilestone LoadMilestone(string milestoneDataId) => new Milestone(new MilestoneParameters
    {
        milestoneData = Find<IMilestoneData>(milestoneDataId),
        milestoneSavedData = CurrentSave.MilestoneLookup.DefaultGet(milestoneDataId),
        eventManager = _actionManager,
    });

    public IStage LoadStage(StageSavedData stageSavedData)
    {
        var data = Record<IStageData>(stageSavedData.stageID);
        // A stage without generators is reported but still built, with an empty array.
        // NewStageAction allows for this by checking for a first generator.
        if (data.generatorStageDatas.Length == 0)
            Debug.LogError("There are no generators linked in the current stage");
        return new Stage(new StageParameters
        {
            stageData = data,
            stageSavedData = stageSavedData,
            generators = LoadGenerators(data.generatorStageDatas),
            goals = LoadGoals(stageSavedData),
            timedCurrencySets = LoadTimedCurrencies(data.timedCurrencySets),
            actionManager = _actionManager,
            currencyManager = _currencyManager,
            rewardManager = _rewardManager,
        });
    }

    public ITimedCurrencySet[] LoadTimedCurrencies(string[]? timedCurrencySetIds)
    {
        // Leaves before the action layer is resolved, so a stage without timed currency sets does
        // not need one.
        if (timedCurrencySetIds is null or [])
            return [];
        var actionLayer = container.Resolve<ActionLayer>();
        // One missing record makes Records throw, so no partial array comes back. The saved entry
        // is found by the record's SaveId, not by the id from the stage.
        return Array.ConvertAll(Records<ITimedCurrencySetData>(timedCurrencySetIds), data => (ITimedCurrencySet)new TimedCurrencySet(
            new TimedCurrencySetParams
            {
                actionManager = _actionManager,
                currencyManager = _currencyManager,
                timedCurrencySetData = data,
                timedCurrencySetSavedData = CurrentSave.TimedCurrencySetLookup.DefaultGet(data.SaveId),
                timerService = _timerService,
                actionLayer = actionLayer,
            }));
    }

    /// <summary>The goals of every slot.</summary>
    public IGoal[][] LoadGoals(StageSavedData stageSavedData) =>
    [
        .. Record<IStageData>(stageSavedData.stageID).goalDataSequences.Select((sequence, slot) => LoadGoals(
            sequence.goalIds, stageSavedData.goalSequenceSavedData.DefaultGet(slot, () => new GoalSequenceSavedData(slot))!)),
    ];

    public IGoal[] LoadGoals(string[] goalIds, GoalSequenceSavedData goalSequenceSavedData) =>
        Array.ConvertAll(goalIds, id => LoadGoal(id, goalSequenceSavedData));

    /// <summary>
    /// The goal record itself creates the goal, so a new kind of goal needs no change here.
    /// </summary>
    public IGoal LoadGoal(string goalId, GoalSequenceSavedData goalSequenceSavedData) =>
        Record<IGoalData>(goalId).CreateGoal(goalSequenceSavedData, _difficultyManager, _actionManager);

    public IGenerator[] LoadGenerators(GeneratorStageData[] generatorStageData) => Array.ConvertAll(
        generatorStageData,
        entry => LoadGenerator(entry.generatorId, entry.generatorBalanceId, entry.generatorUnitTargetSequenceId));

    /// <summary>
    /// Only the generator record is required. The balance and the unit target sequence come through
    /// Find, so a missing one reaches the generator as null.
    /// </summary>
    public IGenerator LoadGenerator(string generatorId, string generatorBalanceId, string generatorUnitTargetSequenceId)
    {
        var data = Record<IGeneratorData>(generatorId);
        var generator = new Generator(new GeneratorParameters
        {
            generatorData = data,
            generatorSavedData = CurrentSave.GeneratorLookup.DefaultGet(data.id),
            generatorBalanceData = Find<IGeneratorBalanceData>(generatorBalanceId),
            generatorUnitTargetSequence = new GeneratorUnitTargetSequence(new GeneratorUnitTargetSequenceParameters
            {
                generatorUnitTargetSequenceData = Find<IGeneratorUnitTargetSequenceData>(generatorUnitTargetSequenceId),
                staticDataManager = _staticDataManager,
            }),
            characters = LoadCharacters(data.associatedCharacterIds),
            currencyManager = _currencyManager,
            economy = _economy,
            modifierManager = _modifierManager,
            actionManager = _actionManager,
            timerService = _timerService,
            difficultyManager = _difficultyManager,
        });
        // Fills in the categories before the generator is returned, because LoadStageAction later
        // hands the stage's generators to the modifier manager as they are.
        LoadModifier(generator);
        return generator;
    }

    public ICollectorEntity[] LoadCollectors(string[] collectorEntityIds) => Array.ConvertAll(collectorEntityIds, LoadCollector);

    /// <summary>
    /// Makes a new entity on each call, while the saved entry is looked up by id, so progress
    /// belongs to the entry and not to the object.
    /// </summary>
    public ICollectorEntity LoadCollector(string collectorEntityId)
    {
        var data = Record<ICollectorEntityData>(collectorEntityId);
        return new CollectorEntity(new CollectorEntityParameters
        {
            instanceId = data.id,
            collectorEntityData = data,
            collectorEntitySavedData = CurrentSave.CollectorLookup.DefaultGet(collectorEntityId),
            collectorBalanceData = Find<ICollectorBalanceData>(data.balanceDataId),
            collectorData = Find<ICollectorData>(data.collectorDataId),
            currencyManager = _currencyManager,
            economy = _collectorEconomy,
            actionManager = _actionManager,
            timerService = _timerService,
        });
    }

    /// <summary>Gives each effect of the modifier its category.</summary>
    public void LoadModifier(IModifier modifier)
    {
        // A category that is not found is passed on as null, so the data's Load has to cope with
        // that.
        foreach (IModifierData data in modifier.modifierDataCollection.modifierDatas)
            data.Load(Find<IModifierCategoryData>(data.modifierCategoryId));
    }

    public ICharacter[] LoadCharacters(string[] characterIds) => Array.ConvertAll(characterIds, LoadCharacter);

    public ICharacter LoadCharacter(string characterId) =>
        new Character(new CharacterParameters { characterData = Find<ICharacterData>(characterId) });

    public TimedBoost[] LoadTimedBoosts() => Array.ConvertAll(_staticDataManager.GetAllData<ITimedBoostData>(), LoadTimedBoost);

    public TimedBoost LoadTimedBoost(ITimedBoostData timedBoostData)
    {
        // The cast makes it a rule that CreateBoost returns a TimedBoost; another kind of boost
        // would throw here.
        var boost = (TimedBoost)timedBoostData.CreateBoost(_modifierManager, _actionManager);
        LoadModifier(boost);
        // Comes after LoadModifier because this starts the boost, and its effects should have
        // their categories by then.
        boost.Load(_timerService);
        return boost;
    }

    public ICurrency LoadCurrency(string currencyId)
    {
        var data = Record<ICurrencyData>(currencyId);
        var rarity = Find<IRarityData>(data.rarityId);
        // A currency without tag ids gets null and not an empty array, so code that reads the tags
        // must expect null.
        ITagData[]? tags = data.tagIds is [] ? null : _staticDataManager.GetDataForIds<ITagData>(data.tagIds);
        // Both the record and the manager must support upgrades. Upgradeable data under a manager
        // that does not falls through to the plain Currency below.
        if (data is IUpgradeableCurrencyData cardData && _currencyManager is IUpgradeableCurrencyManager cardManager)
        {
            var card = new UpgradeableCurrency(new UpgradeableCurrencyParameters
            {
                actionManager = _actionManager,
                currencyManager = cardManager,
                currencyData = cardData,
                currencySavedData = CurrentSave.UpgradeableCurrencyLookup.DefaultGet(data.id),
                tagDatas = tags,
                rarityData = rarity,
            });
            LoadModifier(card);
            return card;
        }

        // The record decides which save holds the balance. With isContentSpecific true it is the
        // current save; with false it is the shared save, whose entry does not depend on which
        // content is loaded.
        return new Currency(new CurrencyParameters
        {
            currencyData = data,
            currencySavedData = (data.isContentSpecific ? CurrentSave.CurrencyLookup : SharedSave.CurrencyLookup).DefaultGet(data.id),
            actionManager = _actionManager,
            tagDatas = tags,
            rarityData = rarity,
        });
    }

    public ICurrency[] LoadCurrencies(string[] currencyIds) => Array.ConvertAll(currencyIds, LoadCurrency);

    public ICurrency[] LoadCurrencies() => LoadCurrencies(AllIds<ICurrencyData>());

    /// <summary>
    /// As with goals, the record creates the reward and so chooses its class. The content is passed
    /// along for the reward to use.
    /// </summary>
    public IReward LoadReward(string rewardId, IContent content) =>
        Record<IRewardData>(rewardId).CreateReward(_currencyManager, _rewardManager, _actionManager, content);

    public IReward[] LoadRewards(string[] rewardIds, IContent content) => Array.ConvertAll(rewardIds, id => LoadReward(id, content));

    public IReward[] LoadRewards(IContent content) => LoadRewards(AllIds<IRewardData>(), content);

    /// <summary>
    /// A missing rate record does not stop the load here: ExchangeRate is constructed with null.
    /// </summary>
    public IExchangeRate LoadExchangeRate(string exchangeRateId) => new ExchangeRate(Find<IExchangeRateData>(exchangeRateId));

    public IExchangeRate[] LoadExchangeRates(string[] exchangeRateIds) => Array.ConvertAll(exchangeRateIds, LoadExchangeRate);

    public IExchangeRate[] LoadExchangeRates() => LoadExchangeRates(AllIds<IExchangeRateData>());

    public IEventSettings[] LoadEventSettings() => Array.ConvertAll(AllIds<IEventSettingsData>(), LoadEventSettings);

    /// <summary>
    /// Event settings live in the shared save, apart from the current content's data. When there is
    /// no entry yet, the record makes one, which must be an EventSettingsSavedData for the cast to
    /// succeed. The prizes come from the shared content record, so the call throws when that is
    /// absent.
    /// </summary>
    public IEventSettings LoadEventSettings(string eventRewardMapId)
    {
        var data = Record<IEventSettingsData>(eventRewardMapId);
        return new EventSettings(new EventSettingsParameters
        {
            eventSettingsData = data,
            eventSettingsSavedData = SharedSave.EventSettingsLookup.DefaultGet(
                eventRewardMapId, () => (EventSettingsSavedData)data.CreateSavedData()),
            eventManager = _actionManager,
            currencyManager = _currencyManager,
            timerService = _timerService,
            prizes = OnlyRecord<ISharedContentData>().SharedContentExtendedData,
        });
    }

    public IStoreOffer[] LoadStoreOffers() =>
        Array.ConvertAll(_staticDataManager.GetAllData<IStoreOfferData>(), data => (IStoreOffer)new StoreOffer(data));

    public IAdvertisingPlacement[] LoadAdvertisingPlacement() => Array.ConvertAll(
        _staticDataManager.GetAllData<IAdvertisingPlacementData>(), data => (IAdvertisingPlacement)new AdvertisingPlacement(data));

    public ITimedReward[] LoadTimedRewards() => Array.ConvertAll(_staticDataManager.GetAllData<ITimedRewardData>(), data =>
    {
        ITimedReward reward = new TimedReward(data, CurrentSave.TimedRewardLookup.DefaultGet(data.id));
        // Begun before the array is returned, so a timed reward is already running when the caller
        // registers it.
        reward.Begin(_actionManager, _timerService);
        return reward;
    });

    public ICondition[] LoadConditions() => Array.ConvertAll(_staticDataManager.GetAllData<IConditionData>(), data =>
    {
        ICondition condition = data.CreateCondition();
        // The condition gets the whole container and takes from it what it needs, so conditions
        // with different dependencies share this one path.
        condition.Load(container);
        return condition;
    });

    private TradeSet? LoadTradeSet(IContentData data)
    {
        // Null stands for a content without trades, and the parameters of the content carry it on
        // as it is.
        if (data.TradeDataIds is null or [])
            return null;
        TradeData[] trades = Records<TradeData>(data.TradeDataIds);
        // The rates are built from the trades in the same order, so the rate at index 2 belongs to
        // the trade at index 2. With a TradeCooldownMin of 30 the cooldown is 30, but 1 while
        // FastTradeMode is on.
        return new TradeSet(new TradeSetParameters
        {
            cooldown = PexilRemoteConfig.Instance.FastTradeMode ? 1 : data.TradeCooldownMin,
            tradeDatas = trades,
            currencyManager = _currencyManager,
            exchangeRates = Array.ConvertAll(trades, trade => LoadExchangeRate(trade.exchangeRateId)),
        });
    }

    /// <summary>
    /// For records that can't be done without. A null id still goes through the lookup, so it ends
    /// in the same exception as an unknown one.
    /// </summary>
    private T Record<T>(string? id) where T : class =>
        _staticDataManager.GetData<T>(id ?? "") ?? throw new DataNotFoundException($"There is no {typeof(T).Name} \"{id}\"");

    /// <summary>
    /// Throws when the manager returns null for the whole request. The message lists every id that
    /// was asked for, not just the missing ones.
    /// </summary>
    private T[] Records<T>(string[] ids) => _staticDataManager.GetDataForIds<T>(ids)
        ?? throw new DataNotFoundException($"Not every {typeof(T).Name} is there: {string.Join(", ", ids)}");

    // For what the entity gets by without, until it needs it. The manager has reported the miss.
    private T Find<T>(string id) where T : class => _staticDataManager.GetData<T>(id)!;

    /// <summary>
    /// Takes the first record and ignores further ones, so with two records of a type their order
    /// in the loaded data decides.
    /// </summary>
    private T OnlyRecord<T>() where T : IStaticData => _staticDataManager.GetAllData<T>() is [var first, ..]
        ? first
        : throw new DataNotFoundException($"The loaded data has no {typeof(T).Name}");

    /// <summary>
    /// Yields ids, not records, so the loaders that use it look each record up again through their
    /// single-id versions.
    /// </summary>
    private string[] AllIds<T>() where T : IStaticData => Array.ConvertAll(_staticDataManager.GetAllData<T>(), data => data.id);
}
