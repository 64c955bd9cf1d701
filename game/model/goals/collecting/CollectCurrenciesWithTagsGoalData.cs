/*
 * Adds to the base's settings the rarity ids that the goal accepts as tags, in the order in which
 * the wording lists them.
 */
namespace Veltrane;

public class CollectCurrenciesWithTagsGoalData : CountGoalData, ITagGoalData
{
    /// <summary>
    /// An empty list matches no currency.
    /// </summary>
    [GuidReference(typeof(IRarityData))]
    protected string[] _tagIds = [];

    public CollectCurrenciesWithTagsGoalData() { }

    public CollectCurrenciesWithTagsGoalData(string id, string rewardId, string[] tagIds, int amount) : base(id, rewardId, amount) =>
        _tagIds = tagIds;

    /// <summary>
    /// Both records share one array, so a change made in place to its entries shows in both.
    /// </summary>
    public CollectCurrenciesWithTagsGoalData(CollectCurrenciesWithTagsGoalData other) : base(other) => _tagIds = other._tagIds;

    public string[] tagIds => _tagIds;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectCurrenciesWithTagsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectCurrenciesWithTagsGoalDataAsset : GoalDataAsset<CollectCurrenciesWithTagsGoalData>;
