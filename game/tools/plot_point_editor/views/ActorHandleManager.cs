using Quarn.Implementation;

namespace Quarn.Tools;

/// <summary>Keeps a handle over each actor of the frame that is shown.</summary>
public class ActorHandleManager : Component
{
    [Authored]
    private EditorPlotPointController _controller = null!;

    public void RefreshHandles() => this.PopulateViewList<ActorHandle, PlotPointBaseActor>(_controller.GetAllInChildren<PlotPointBaseActor>());

    protected override void OnCreated() => _controller.onFrameSet += _ => RefreshHandles();
}
