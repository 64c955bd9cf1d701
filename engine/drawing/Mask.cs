namespace Lantern;

/// <summary>Shows what lies below it only where the graphic on the same object is. Costs more than a <see cref="RectMask"/>.</summary>
public sealed class Mask : Clip
{
    private bool _showGraphic = true;

    /// <summary>Whether the graphic itself is seen.</summary>
    public bool ShowGraphic
    {
        get => _showGraphic;
        set
        {
            _showGraphic = value;
            DrawOrder.Current.MarkStale();
        }
    }

    internal override Graphic? Outline => Get<Graphic>();
}
