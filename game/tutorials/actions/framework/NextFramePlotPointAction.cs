/*
 * Moves the controller on by one frame index and completes within the same Execute call, without
 * waiting for an update.
 */
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Goes on without the player; on the last frame it ends the sequence.</summary>
public class NextFramePlotPointAction : BasePlotPointAction
{
    public override string name => "Go To Next Frame";

    public override void Execute(Action<IPlotPointAction> onComplete)
    {
        base.Execute(onComplete);
        // Comes before Complete, whose callback runs at once and so must find the move done.
        _controller.SetFrameIndex(_controller.currentFrameIndex + 1);
        Complete(dispatch: true);
    }
}

public class NextFramePlotPointActionData : BasePlotPointActionData
{
    protected override IPlotPointAction NewAction() => new NextFramePlotPointAction();
}

public class NextFramePlotPointActionDataAsset : PlotPointActionDataAsset<NextFramePlotPointActionData>;
