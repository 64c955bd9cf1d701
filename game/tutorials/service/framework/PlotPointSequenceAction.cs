using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>What happened to a sequence, as a message on the tutorials' bus.</summary>
public abstract class PlotPointSequenceAction(Type? family = null) : BusAction(family)
{
    public IPlotPointSequenceData? sequenceData { get; set; }

    public override void ResetAction() => sequenceData = null;
}

public class PlotPointSequenceQueuedAction : PlotPointSequenceAction;

public class PlotPointSequenceLoadedAction : PlotPointSequenceAction;

public class PlotPointSequenceStartedAction : PlotPointSequenceAction;

/// <summary>Who listens to this type hears of both completed and ended sequences.</summary>
public abstract class PlotPointSequenceStoppedAction() : PlotPointSequenceAction(typeof(PlotPointSequenceStoppedAction));

public class PlotPointSequenceCompletedAction : PlotPointSequenceStoppedAction;

public class PlotPointSequenceEndedAction : PlotPointSequenceStoppedAction;
