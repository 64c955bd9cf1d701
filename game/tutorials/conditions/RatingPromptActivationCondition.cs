using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met when the player is about to be asked for a rating.</summary>
public class RatingPromptActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<RatingPromptActivationConditionData, ShowRatingPromptEvent>(staticDataId);

public class RatingPromptActivationConditionData : BasePlotPointActivationConditionData
{
    public override IPlotPointActivationCondition CreateCondition() => new RatingPromptActivationCondition(id);
}

public class RatingPromptActivationConditionDataAsset : PlotPointActivationConditionDataAsset<RatingPromptActivationConditionData>;
