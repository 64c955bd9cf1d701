/*
 * Names the milestone that a MilestoneCompleteCondition waits for and creates that condition.
 */
namespace Veltrane;

public interface IMilestoneCompleteConditionData : IConditionData
{
    string MilestoneId { get; }
}

public class MilestoneCompleteConditionData : ConditionData, IMilestoneCompleteConditionData
{
    /// <summary>
    /// Compared with the id in the completed milestone's data, so it must hold that id and not a
    /// title.
    /// </summary>
    [GuidReference(typeof(IMilestoneData))]
    private string _milestoneId = null!;

    public string MilestoneId => _milestoneId;

    public override ICondition CreateCondition() => new MilestoneCompleteCondition(this, ConditionSaveData);
}

public class MilestoneCompleteConditionDataAsset : ConditionDataAsset<MilestoneCompleteConditionData>;
