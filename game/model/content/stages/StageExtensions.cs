using Core;

namespace Veltrane;

public static class StageExtensions
{
    private const string MainGamePrefix = "mg01";

    public static bool IsEventStage(this IStage stage) => !stage.stageData.id.StartsWith(MainGamePrefix, StringComparison.Ordinal);

    /// <summary>The stage's place in the loaded content: -1 when it isn't one of its stages, and 0 without a stage.</summary>
    public static int StageIndex(this IStage? stage)
    {
        if (stage is not null)
            return Array.IndexOf(PexilLoader.Instance.CurrentContent?.contentData.StageIds ?? [], stage.stageData.id);
        Debug.LogError("Stage was null");
        return 0;
    }

    public static bool ContainsGoal(this IStage stage, string goalId) => stage.stageData.ContainsGoal(goalId);

    /// <summary>Whether the stage can end as soon as what its goals pay is collected.</summary>
    public static bool HasReachedAllGoals(this IStage stage) => stage.CanAscend()
        || stage.stageSavedData.GetNumberOfClaimedGoals() + stage.activeGoals.Count(goal => goal?.canClaim == true) >= stage.stageData.numberOfGoalsRequired;

    /// <summary>Whether one of the slots that offer the goal has passed it.</summary>
    public static bool IsGoalComplete(this IStage? stage, string goalId)
    {
        if (stage is null)
        {
            Debug.LogError("The current stage is null");
            return false;
        }

        if (!stage.ContainsGoal(goalId))
        {
            Debug.LogError($"The current stage ({stage.stageData.id}) does not contain a goal with id ({goalId})");
            return false;
        }

        return stage.stageSavedData.goalSequenceSavedData.Index().Any(slot =>
            slot.Item is { } saved && PassedGoals(saved, stage.stageData.goalDataSequences.ElementAtOrDefault(slot.Index)).Contains(goalId));
    }

    /// <summary>The goals that were claimed, which an update may have moved; where not all are known, those before the slot's place.</summary>
    private static IEnumerable<string> PassedGoals(GoalSequenceSavedData saved, GoalDataSequence slot) =>
        saved.ClaimedGoals.Count == saved.GoalIndex ? saved.ClaimedGoals : slot.goalIds.Take(saved.GoalIndex);
}
