using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met at an event's milestone of that number, or a later one.</summary>
public class NumMilestonesReachedActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<NumMilestonesReachedActivationConditionData, MilestoneCompleteEvent>(staticDataId)
{
    public override bool WaitForClearMainScreenToActivate => true;

    protected override bool IsMetBy(MilestoneCompleteEvent reached) => reached.milestoneIndex + 1 >= _plotPointActivationConditionData.count;
}

public class NumMilestonesReachedActivationConditionData : BasePlotPointActivationConditionData
{
    private int _count;

    public int count => _count;

    public override IPlotPointActivationCondition CreateCondition() => new NumMilestonesReachedActivationCondition(id);
}

public class NumMilestonesReachedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<NumMilestonesReachedActivationConditionData>;
