using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Met when a certain sequence has ended, in whichever way.</summary>
public class PlotPointSequenceEndedActivationCondition(string staticDataId)
    : BasePlotPointActivationCondition<PlotPointSequenceEndedActivationConditionData>(staticDataId)
{
    public override void Subscribe() => _actionService.Subscribe<PlotPointSequenceEndedAction>(OnPlotPointSequenceEnded, ListenerPriority.MEDIUM);

    public override void Unsubscribe() => _actionService.Unsubscribe<PlotPointSequenceEndedAction>(OnPlotPointSequenceEnded);

    private void OnPlotPointSequenceEnded(PlotPointSequenceEndedAction ended)
    {
        if (ended.sequenceData?.id == _plotPointActivationConditionData.targetPlotPointSequenceId) FireConditionMet();
    }
}

public class PlotPointSequenceEndedActivationConditionData : BasePlotPointActivationConditionData
{
    private string _targetPlotPointSequenceId = "";

    public string targetPlotPointSequenceId => _targetPlotPointSequenceId;

    public override IPlotPointActivationCondition CreateCondition() => new PlotPointSequenceEndedActivationCondition(id);
}

public class PlotPointSequenceEndedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<PlotPointSequenceEndedActivationConditionData>;
