/*
 * Describes a goal to hit a number of unit targets. The amount is only what is asked for: the goal
 * scales it and may lower it to what the stage still offers.
 */
namespace Veltrane;

public class HitGeneratorUnitTargetsGoalData : CountGoalData
{
    public HitGeneratorUnitTargetsGoalData() { }

    public HitGeneratorUnitTargetsGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public HitGeneratorUnitTargetsGoalData(HitGeneratorUnitTargetsGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new HitGeneratorUnitTargetsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class HitGeneratorUnitTargetsGoalDataAsset : GoalDataAsset<HitGeneratorUnitTargetsGoalData>;
