namespace Lantern;

public enum FitMode
{
    None,
    Min,
    Preferred,
}

/// <summary>Gives its own rectangle the size that its other components want: a text or a group as large as what is in it.</summary>
public sealed class SizeFitter : Component, ILayoutController
{
    private FitMode _horizontal, _vertical;

    public FitMode Horizontal
    {
        get => _horizontal;
        set
        {
            _horizontal = value;
            Layout.MarkChanged(this);
        }
    }

    public FitMode Vertical
    {
        get => _vertical;
        set
        {
            _vertical = value;
            Layout.MarkChanged(this);
        }
    }

    public void Arrange(Axis axis)
    {
        FitMode mode = axis == Axis.Horizontal ? _horizontal : _vertical;
        if (mode == FitMode.None)
            return;
        LayoutSize wanted = Layout.Wanted(Rect, axis);
        Rect.SetSize(axis, mode == FitMode.Min ? wanted.Min : wanted.Preferred);
    }

    protected override void OnEnabled()
    {
        Rect.State.Controllers++;
        Layout.MarkChanged(this);
    }

    protected override void OnDisabled() => Rect.State.Controllers--;
}
