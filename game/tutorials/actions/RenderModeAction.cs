using System.Collections;

namespace Veltrane;

/// <summary>Changes what the tutorial lies over. Skipping it changes that too, and starts the next action.</summary>
public abstract class RenderModeAction : BasePlotPointAction
{
    protected abstract RenderMode Mode { get; }

    public override void Skip()
    {
        GameController?.SetRenderMode(Mode);
        Complete(dispatch: true);
    }

    protected override IEnumerator Steps()
    {
        GameController?.SetRenderMode(Mode);
        yield return null;
        Complete(dispatch: true);
    }
}
