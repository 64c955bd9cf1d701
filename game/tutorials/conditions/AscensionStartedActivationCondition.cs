using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met when the evening's contest is about to begin.</summary>
public class AscensionStartedActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<AscensionStartedActivationConditionData, AscensionStartedEvent>(staticDataId);

public class AscensionStartedActivationConditionData : BasePlotPointActivationConditionData
{
    public override IPlotPointActivationCondition CreateCondition() => new AscensionStartedActivationCondition(id);
}

public class AscensionStartedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<AscensionStartedActivationConditionData>;
