namespace Lantern;

/// <summary>Shows what lies below it only where the graphic on the same object is. Costs more than a <see cref="RectMask"/>.</summary>
public sealed class Mask : Clip
{
    internal override Graphic? Outline => Get<Graphic>();
}
