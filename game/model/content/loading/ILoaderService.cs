namespace Veltrane;

/// <summary>
/// Builds the running model from the designers' records and the player's save, in which it makes what is missing.
/// It registers nothing. A missing record is reported, and where it can't be done without, the call throws.
/// </summary>
public interface ILoaderService
{
    ISharedContent LoadSharedContent();

    IContent LoadContent(ContentInfo contentInfo);

    IStage LoadStage(StageSavedData stageSavedData);

    /// <summary>All goals share the record of their slot.</summary>
    IGoal[] LoadGoals(string[] goalIds, GoalSequenceSavedData goalSequenceSavedData);

    IGoal LoadGoal(string goalId, GoalSequenceSavedData goalSequenceSavedData);

    IGenerator[] LoadGenerators(GeneratorStageData[] generatorStageData);

    IGenerator LoadGenerator(string generatorId, string generatorBalanceId, string generatorUnitTargetSequenceId);

    ICollectorEntity LoadCollector(string collectorEntityId);

    ICollectorEntity[] LoadCollectors(string[] collectorEntityIds);

    ICharacter[] LoadCharacters(string[] characterIds);

    ICharacter LoadCharacter(string characterId);

    /// <summary>All of them, already running.</summary>
    TimedBoost[] LoadTimedBoosts();

    TimedBoost LoadTimedBoost(ITimedBoostData timedBoostData);

    ICurrency[] LoadCurrencies();

    ICurrency[] LoadCurrencies(string[] currencyIds);

    ICurrency LoadCurrency(string currencyId);

    IReward[] LoadRewards(IContent content);

    IReward[] LoadRewards(string[] rewardIds, IContent content);

    IReward LoadReward(string rewardId, IContent content);

    IExchangeRate[] LoadExchangeRates();

    IExchangeRate[] LoadExchangeRates(string[] exchangeRateIds);

    IExchangeRate LoadExchangeRate(string exchangeRateId);

    IStoreOffer[] LoadStoreOffers();

    IEventSettings[] LoadEventSettings();

    /// <summary>No shelves for ids that are null or empty.</summary>
    ITimedCurrencySet[] LoadTimedCurrencies(string[]? timedCurrencySetIds);

    IAdvertisingPlacement[] LoadAdvertisingPlacement();

    /// <summary>All of them, already running.</summary>
    ITimedReward[] LoadTimedRewards();

    /// <summary>All of them, already listening: one may be met before it is registered.</summary>
    ICondition[] LoadConditions();
}
