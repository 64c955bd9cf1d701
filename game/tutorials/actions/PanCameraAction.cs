using System.Collections;
using System.Numerics;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Moves scenery and actors. Skipped, they stay where they are.</summary>
public class PanCameraAction : GameAction<PanCameraActionData>
{
    private Pan? _pan;

    public override string name => Pan.Describe(data.endPosition, data.seconds);

    public override bool NeedsGame => false;

    public override void Reset()
    {
        _pan?.MoveTo(0);
        base.Reset();
    }

    protected override IEnumerator Steps()
    {
        _pan = Pan.From(_controller.panContainer, data.endPosition);
        for (float remaining = data.seconds; IsProcessing;)
        {
            _progress = ShareDone(remaining -= GameTime.Delta, data.seconds);
            _pan.Value.MoveTo(_progress);
            if (remaining <= 0) Complete(dispatch: true);
            else yield return null;
        }
    }

    protected override void OnAscension(AscensionStartedEvent started)
    {
    }
}

public class PanCameraActionData : GameActionData<PanCameraAction>
{
    private float _seconds;
    private Vector2 _endPosition;

    public float seconds => _seconds;

    public Vector2 endPosition => _endPosition;
}

public class PanCameraActionDataAsset : PlotPointActionDataAsset<PanCameraActionData>;
