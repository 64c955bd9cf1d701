using Localization;
using Veltrane;

namespace UI;

/// <summary>How the screens show a goal's progress and its reward.</summary>
public static class GoalProgress
{
    /// <summary>How far the goal is, from 0 to 1.</summary>
    public static float Share(IGoal goal) => goal.normalizedProgress is var share && float.IsNaN(share) ? 0 : share;

    /// <summary>What is done, and what there is to do.</summary>
    public static string Words(IGoal goal) => Format(goal.goalSequenceSavedData.Progression) + "/" + Format(goal.targetProgression);

    /// <summary>The crate that stands for the reward. A goal that names none is given the first one.</summary>
    public static CoolerVisualData? CrateVisuals(this IGoalData goal)
    {
        if (goal.CoolerVisualData is null)
        {
            Debug.LogError($"Could not load goal visual data ({goal.id})");
            goal.SetCoolerVisualData(VisualDataManager.Instance.GetCoolerVisualData(0));
        }
        return goal.CoolerVisualData;
    }

    /// <summary>Null, and reported, when there is no such reward.</summary>
    public static IReward? FindReward(this IRewardManager rewards, string rewardId)
    {
        IReward? reward = rewards.GetReward(rewardId);
        if (reward is null) Debug.LogException(new NullReferenceException($"Could not find reward with id ({rewardId})"));
        return reward;
    }

    private static string Format(double amount) => Translator.FormatDoubleWithDigits(amount, 4, 100, roundDown: true, abbreviate: true);
}
