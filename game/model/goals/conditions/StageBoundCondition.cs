using Localization;

namespace Veltrane;

/// <summary>
/// The base of the conditions that belong to a stage. Once the player is past it they are met or, when they are locked to
/// it, not met any more.
/// </summary>
public abstract class StageBoundCondition(IConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    public override void CheckConditions()
    {
        if (CurrentStage is not { } stage) return;
        int current = stage.StageIndex();
        if (ConditionData.StageIndex < current)
        {
            if (ConditionData.LockToStage) SavedData.met = false;
            else if (!SavedData.met) SetConditionMet();
        }
        else if (ConditionData.StageIndex == current && IsReached(stage))
        {
            SetConditionMet();
        }
    }

    public override string ReadableCondition() => $"{Translator.Phrase("stage_title")} {ConditionData.StageIndex + 1}";

    /// <summary>Asked on the condition's own stage.</summary>
    protected abstract bool IsReached(IStage stage);
}
