/*
 * Counts down the record's seconds by deltaTime on each update and completes at zero.
 */
using Quarn.Framework;

namespace Quarn.Implementation;

public class WaitPlotPointAction : BasePlotPointAction
{
    private float _secondsRemaining;

    public override string name => $"Wait {Seconds} Seconds";

    private float Seconds => ((WaitPlotPointActionData)data).seconds;

    public override void Execute(Action<IPlotPointAction> onComplete)
    {
        // Set before the base subscribes DoUpdate, so that no update counts down an old rest.
        _secondsRemaining = Seconds;
        base.Execute(onComplete);
    }

    protected override void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (!IsProcessing) return;
        // With 4 seconds set and 1 gone, progress is 0.25; with 0 set, the first update gives 1
        // and completes.
        _progress = ShareDone(_secondsRemaining -= deltaTime, Seconds);
        if (_secondsRemaining <= 0) Complete(dispatch: true);
    }
}

public class WaitPlotPointActionData : BasePlotPointActionData
{
    private float _seconds;

    public float seconds => _seconds;

    protected override IPlotPointAction NewAction() => new WaitPlotPointAction();
}

public class WaitPlotPointActionDataAsset : PlotPointActionDataAsset<WaitPlotPointActionData>;
