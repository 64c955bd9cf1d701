using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met at every load of the stage, before its screens are there.</summary>
public class StageInitializedActivationCondition(string staticDataId)
    : BasePlotPointActivationCondition<StageInitializedActivationConditionData>(staticDataId)
{
    public override void Subscribe() => _actionService.Subscribe<PlotPointsLoadedAction>(OnPlotPointDatabaseLoaded, ListenerPriority.MEDIUM);

    public override void Unsubscribe() => _actionService.Unsubscribe<PlotPointsLoadedAction>(OnPlotPointDatabaseLoaded);

    private void OnPlotPointDatabaseLoaded(PlotPointsLoadedAction loaded) => FireConditionMet();
}

public class StageInitializedActivationConditionData : BasePlotPointActivationConditionData
{
    public override IPlotPointActivationCondition CreateCondition() => new StageInitializedActivationCondition(id);
}

public class StageInitializedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<StageInitializedActivationConditionData>;
