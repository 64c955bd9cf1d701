using System.Numerics;

namespace Lantern;

/// <summary>
/// Decides how large a canvas's units are on the screen, so that a layout drawn for one size fits all. A canvas without one keeps
/// all of the <see cref="DefaultReferenceSize"/> in view.
/// </summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The size that the game's layouts are drawn for.</summary>
    public static readonly Vector2 DefaultReferenceSize = new(1080, 1920);

    private Vector2 _referenceSize = DefaultReferenceSize;
    private float? _match;

    public Vector2 ReferenceSize
    {
        get => _referenceSize;
        set
        {
            _referenceSize = value;
            DrawOrder.Current.MarkChanged();
        }
    }

    /// <summary>
    /// 0 makes the canvas exactly as wide as the reference, 1 exactly as high, numbers between them are a compromise.
    /// Null keeps all of the reference in view, with more room on one side when the screen has another shape.
    /// </summary>
    public float? Match
    {
        get => _match;
        set
        {
            _match = value;
            DrawOrder.Current.MarkChanged();
        }
    }

    /// <summary>How many pixels a unit of the canvas gets.</summary>
    public float PixelsPerUnit(Vector2 screen) => PixelsPerUnit(screen, _referenceSize, _match);

    internal static float PixelsPerUnit(Vector2 screen, Vector2 reference, float? match)
    {
        Vector2 ratio = screen / reference;
        return match is { } share
            ? MathF.Pow(ratio.X, 1 - share) * MathF.Pow(ratio.Y, share)
            : MathF.Min(ratio.X, ratio.Y);
    }

    protected override void OnEnabled() => DrawOrder.Current.MarkChanged();

    protected override void OnDisabled() => DrawOrder.Current.MarkChanged();
}
