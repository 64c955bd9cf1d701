/*
 * Holds the tags, the matching mode and the amount of a tag goal, and creates the goal that reads
 * them. Both the goal and its texts look at targetAll, so one flag decides the matching and the
 * wording.
 */
namespace Veltrane;

public class UpgradeCurrenciesWithTagsGoalData : AmountGoalData, ITagGoalData
{
    [GuidReference(typeof(ITagData), typeof(IRarityData))]
    protected string[] _tagIds = [];

    /// <summary>A card must carry every tag, rather than one of them.</summary>
    protected bool _targetAll;

    public UpgradeCurrenciesWithTagsGoalData() { }

    public UpgradeCurrenciesWithTagsGoalData(string id, string rewardId, string[] tagIds, bool targetAll, double amount)
        : base(id, rewardId, amount)
    {
        // Keeps the caller's array without copying it.
        _tagIds = tagIds;
        _targetAll = targetAll;
    }

    public UpgradeCurrenciesWithTagsGoalData(UpgradeCurrenciesWithTagsGoalData other) : base(other)
    {
        // Copies the reference only: both objects share one array, so a change to an element shows
        // in both.
        _tagIds = other._tagIds;
        _targetAll = other._targetAll;
    }

    public string[] tagIds => _tagIds;

    public bool targetAll => _targetAll;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new UpgradeCurrenciesWithTagsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class UpgradeCurrenciesWithTagsGoalDataAsset : GoalDataAsset<UpgradeCurrenciesWithTagsGoalData>;
