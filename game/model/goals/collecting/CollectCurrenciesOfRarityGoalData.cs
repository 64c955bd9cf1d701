/*
 * Adds to the base's settings the id of the rarity whose currencies count, and builds the running
 * goal from them.
 */
namespace Veltrane;

public class CollectCurrenciesOfRarityGoalData : CountGoalData
{
    [GuidReference(typeof(IRarityData))]
    protected string _rarityId = null!;

    public CollectCurrenciesOfRarityGoalData() { }

    public CollectCurrenciesOfRarityGoalData(string id, string rewardId, string rarityId, int amount) : base(id, rewardId, amount) =>
        _rarityId = rarityId;

    public CollectCurrenciesOfRarityGoalData(CollectCurrenciesOfRarityGoalData other) : base(other) =>
        _rarityId = other._rarityId;

    public string rarityId => _rarityId;

    /// <summary>
    /// The goal needs SetCurrencies before it is activated; until then its wording has an empty
    /// rarity name.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectCurrenciesOfRarityGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectCurrenciesOfRarityGoalDataAsset : GoalDataAsset<CollectCurrenciesOfRarityGoalData>;
