using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met at a claim once so many of the stage's goals are done, claimed or not.</summary>
public class NumGoalsClaimedActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<NumGoalsClaimedActivationConditionData, GoalClaimedEvent>(staticDataId)
{
    public override bool WaitForClearMainScreenToActivate => _plotPointActivationConditionData.waitsForTown;

    protected override bool IsMetBy(GoalClaimedEvent claimed) =>
        claimed.stage.stageSavedData.GetNumberOfCompletedGoals() >= _plotPointActivationConditionData.count;
}

public class NumGoalsClaimedActivationConditionData : BasePlotPointActivationConditionData
{
    private int _count;
    private bool _waitsForTown;

    public int count => _count;

    /// <summary>Whether its sequences let the goal's crate and other dialogs go first.</summary>
    public bool waitsForTown => _waitsForTown;

    public override IPlotPointActivationCondition CreateCondition() => new NumGoalsClaimedActivationCondition(id);
}

public class NumGoalsClaimedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<NumGoalsClaimedActivationConditionData>;
