using System.Numerics;

namespace Lantern;

public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as possible inside the parent.</summary>
    FitInParent,

    /// <summary>As small as possible around the parent.</summary>
    EnvelopeParent,
}

/// <summary>Keeps its rectangle's width in proportion to its height.</summary>
public sealed class AspectFitter : Component, ILayoutController
{
    private static readonly Vector2 Middle = new(0.5f);

    private AspectMode _mode;
    private float _ratio = 1;
    private Vector2 _parentSize;

    public AspectMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            Layout.MarkChanged(this);
        }
    }

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = MathF.Max(value, 0.001f);
            Layout.MarkChanged(this);
        }
    }

    public void Arrange(Axis axis)
    {
        if (_mode == AspectMode.WidthControlsHeight && axis == Axis.Vertical)
            Rect.SetSize(Axis.Vertical, Rect.Width / _ratio);
        else if (_mode == AspectMode.HeightControlsWidth && axis == Axis.Horizontal)
            Rect.SetSize(Axis.Horizontal, Rect.Height * _ratio);
        else if (_mode >= AspectMode.FitInParent && axis == Axis.Horizontal && Rect.ParentRect is { } parent)
            FitTo(_parentSize = parent.Size);
    }

    protected override void OnEnabled()
    {
        Rect.State.Controllers++;
        Layout.MarkChanged(this);
    }

    protected override void OnDisabled() => Rect.State.Controllers--;

    protected override void OnLateFrame()
    {
        // A parent that grows doesn't tell children whose own size stays the same.
        if (_mode >= AspectMode.FitInParent && Rect.ParentRect is { } parent && parent.Size != _parentSize)
            Layout.MarkChanged(this);
    }

    private void FitTo(Vector2 parent)
    {
        bool byWidth = parent.X / _ratio <= parent.Y == (_mode == AspectMode.FitInParent);
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = Middle;
        Rect.AnchoredPosition = Vector2.Zero;
        Rect.SetSize(byWidth ? new Vector2(parent.X, parent.X / _ratio) : new Vector2(parent.Y * _ratio, parent.Y));
    }
}
