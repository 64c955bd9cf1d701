/*
 * Holds the settings of a goal that counts accepted trades, with no field beyond those of its
 * base, and builds the running goal from them.
 */
namespace Veltrane;

public class MakeTradeGoalData : AmountGoalData
{
    public MakeTradeGoalData() { }

    public MakeTradeGoalData(string id, string rewardId, double amount) : base(id, rewardId, amount) { }

    public MakeTradeGoalData(MakeTradeGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new MakeTradeGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class MakeTradeGoalDataAsset : GoalDataAsset<MakeTradeGoalData>;
