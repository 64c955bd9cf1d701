/*
 * Describes a goal to spend an amount over the currencies of some rarities. The tags are rarity
 * ids, and a currency needs to match just one.
 */
namespace Veltrane;

public class SpendCurrenciesWithTagsGoalData : AmountGoalData, ITagGoalData
{
    [GuidReference(typeof(IRarityData))]
    protected string[] _tagIds = [];

    public SpendCurrenciesWithTagsGoalData() { }

    public SpendCurrenciesWithTagsGoalData(string id, string rewardId, string[] tagIds, double amount)
        : base(id, rewardId, amount) =>
        _tagIds = tagIds;

    /// <summary>
    /// The copy shares the tag array with other, so replacing an element in one shows in both.
    /// </summary>
    public SpendCurrenciesWithTagsGoalData(SpendCurrenciesWithTagsGoalData other) : base(other) => _tagIds = other._tagIds;

    public string[] tagIds => _tagIds;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new SpendCurrenciesWithTagsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class SpendCurrenciesWithTagsGoalDataAsset : GoalDataAsset<SpendCurrenciesWithTagsGoalData>;
