using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met when the evening's crate is ready to be collected.</summary>
public class AscensionEndedActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<AscensionEndedActivationConditionData, AscensionRewardsCollected>(staticDataId);

public class AscensionEndedActivationConditionData : BasePlotPointActivationConditionData
{
    public override IPlotPointActivationCondition CreateCondition() => new AscensionEndedActivationCondition(id);
}

public class AscensionEndedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<AscensionEndedActivationConditionData>;
