/*
 * Slides the controller's pan container to the record's end position. Execute notes the start and
 * the time, each update moves the view by the share of time gone, and Skip or Reset jump to either
 * end of the pan.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Moves scenery and actors. Skipped, they are there at once.</summary>
public class PanPlotPointAction : BasePlotPointAction
{
    private float _secondsRemaining;
    private Pan? _pan;

    public override string name => Pan.Describe(Record.endPosition, Record.seconds);

    private PanPlotPointActionData Record => (PanPlotPointActionData)data;

    public override void Execute(Action<IPlotPointAction> onComplete)
    {
        (_secondsRemaining, _pan) = (Record.seconds, Pan.From(_controller.panContainer, Record.endPosition));
        base.Execute(onComplete);
    }

    public override void Skip()
    {
        // Built here because Skip may come without an Execute before it.
        _pan = Pan.From(_controller.panContainer, Record.endPosition);
        _pan.Value.MoveTo(1);
        base.Skip();
    }

    public override void Reset()
    {
        _pan?.MoveTo(0);
        base.Reset();
    }

    protected override void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (!IsProcessing) return;
        // With 2 seconds set and 0.5 gone the share is 0.25, which the easing turns into 0.125 of
        // the way. With 0 seconds the first update gives 1.
        _progress = ShareDone(_secondsRemaining -= deltaTime, Record.seconds);
        _pan?.MoveTo(_progress);
        if (_secondsRemaining <= 0) Complete(dispatch: true);
    }
}

public class PanPlotPointActionData : BasePlotPointActionData
{
    private float _seconds;
    private Vector2 _endPosition;

    public float seconds => _seconds;

    public Vector2 endPosition => _endPosition;

    protected override IPlotPointAction NewAction() => new PanPlotPointAction();
}

public class PanPlotPointActionDataAsset : PlotPointActionDataAsset<PanPlotPointActionData>;
