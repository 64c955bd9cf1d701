namespace Veltrane;

/// <summary>The player has reached a stage.</summary>
public class StageCondition(StageConditionData conditionData, ConditionSavedData savedData)
    : StageBoundCondition(conditionData, savedData)
{
    protected override bool IsReached(IStage stage) => true;
}
