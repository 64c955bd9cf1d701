/*
 * Holds the settings of a goal that counts time skips and builds the running goal from them.
 */
namespace Veltrane;

public class UseTimeSkipGoalData : CountGoalData
{
    public UseTimeSkipGoalData() { }

    /// <summary>
    /// The amount is a whole number, as each skip counts for exactly one.
    /// </summary>
    public UseTimeSkipGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public UseTimeSkipGoalData(UseTimeSkipGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new UseTimeSkipGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class UseTimeSkipGoalDataAsset : GoalDataAsset<UseTimeSkipGoalData>;
