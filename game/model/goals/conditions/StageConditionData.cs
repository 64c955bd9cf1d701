/*
 * Creates a StageCondition, which needs no more than the stage index and lock that ConditionData
 * holds.
 */
namespace Veltrane;

public interface IStageConditionData : IConditionData;

public class StageConditionData : ConditionData, IStageConditionData
{
    public override ICondition CreateCondition() => new StageCondition(this, ConditionSaveData);
}

public class StageConditionDataAsset : ConditionDataAsset<StageConditionData>;
