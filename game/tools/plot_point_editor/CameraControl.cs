using System.Numerics;

namespace Quarn.Tools;

/// <summary>Steps the current frame's pan position sideways.</summary>
public class CameraControl : Component
{
    [Authored(Optional = true)]
    private Vector3 _delta = new(800, 0, 0);

    [Authored]
    private EditorPlotPointController _controller = null!;

    [Authored]
    private Button _leftButton = null!, _rightButton = null!;

    public void UpdatePosition(Vector3 position)
    {
        _controller.CurrentFrame.SetPanPosition(position.AsVector2());
        _controller.SetFrameIndex(_controller.currentFrameIndex);
    }

    protected override void OnCreated()
    {
        _leftButton.Clicked.Add(() => UpdatePosition(_controller.panContainer.LocalPosition + _delta));
        _rightButton.Clicked.Add(() => UpdatePosition(_controller.panContainer.LocalPosition - _delta));
    }
}
