using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the switch for many customers at once, unless that is on. It goes on to the next frame: make it its frame's last action.</summary>
public class MaxButtonActionIndicatorAction : ActionIndicatorAction<MaxButtonActionIndicatorActionData>
{
    public override string name => "Max Button Action Indicator";

    protected override Button? FindButton() => MainScreen!.UpgradeMode;

    protected override IEnumerator Point()
    {
        if (!GameSettings.UpgradeMax) yield return base.Point();
        else NextFrame();
    }

    protected override void OnAction()
    {
        base.OnAction();
        NextFrame();
    }

    private void NextFrame() => _controller.SetFrameIndex(_controller.currentFrameIndex + 1);
}

public class MaxButtonActionIndicatorActionData : IndicatorData<MaxButtonActionIndicatorAction>;

public class MaxButtonActionIndicatorActionDataAsset : PlotPointActionDataAsset<MaxButtonActionIndicatorActionData>;
