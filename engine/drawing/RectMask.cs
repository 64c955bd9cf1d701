namespace Lantern;

/// <summary>Shows what lies below it only inside its rectangle. The cheapest mask.</summary>
public sealed class RectMask : Clip
{
    private Padding _padding;

    /// <summary>Moves the edges inwards.</summary>
    public Padding Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            DrawOrder.Current.MarkChanged();
        }
    }

    internal override Rect Area
    {
        get
        {
            Rect area = Rect.Rect;
            return new Rect(area.X + _padding.Left, area.Y + _padding.Bottom,
                MathF.Max(0, area.Width - _padding.Left - _padding.Right), MathF.Max(0, area.Height - _padding.Top - _padding.Bottom));
        }
    }
}
