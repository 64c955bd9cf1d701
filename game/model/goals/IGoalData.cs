namespace Veltrane;

public interface IGoalData : IStaticData
{
    string rewardId { get; }

    /// <summary>The base target.</summary>
    double amount { get; }
    string currencyId { get; }
    float[] difficultyIncrement { get; }

    /// <summary>The crate that stands for the reward.</summary>
    CoolerVisualData? CoolerVisualData { get; }
    void SetCoolerVisualData(CoolerVisualData? visualData);

    /// <summary>The running goal, which counts into its slot's record.</summary>
    IGoal CreateGoal(GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager);
}
