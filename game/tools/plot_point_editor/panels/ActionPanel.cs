using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>Lists the current frame's actions. It is shown when there are any, whatever the context.</summary>
public class ActionPanel : ContextReceiver
{
    [Authored]
    private EditorPlotPointController _controller = null!;

    private ActionView[] _views = [];

    protected override void OnCreated() => _controller.onFrameSet += HandleFrameSet;

    protected override void Toggle(bool active) => base.Toggle(_views.Length > 0);

    private void HandleFrameSet(int frameIndex)
    {
        _views = this.PopulateViewList<ActionView, IPlotPointAction>(_controller.actions[frameIndex]);
        Toggle(true);
    }
}
