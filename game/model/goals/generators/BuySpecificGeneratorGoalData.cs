/*
 * Describes the goal to buy one business; amount stays at the 1 of SpecificGeneratorGoalData, so a
 * single purchase is enough, and CreateGoal builds the running goal around this object and its
 * saved progress.
 */
namespace Veltrane;

public class BuySpecificGeneratorGoalData : SpecificGeneratorGoalData
{
    public BuySpecificGeneratorGoalData() { }

    public BuySpecificGeneratorGoalData(string id, string rewardId, string generatorId) : base(id, rewardId, generatorId) { }

    public BuySpecificGeneratorGoalData(BuySpecificGeneratorGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new BuySpecificGeneratorGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class BuySpecificGeneratorGoalDataAsset : GoalDataAsset<BuySpecificGeneratorGoalData>;
