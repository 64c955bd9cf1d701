/*
 * Keeps a copy of a LayoutRect's layout values and can write them back. Of reads them from an
 * element, and ApplyTo sets the same values on one. RectTransformSettings keeps a list of these
 * and matches them to elements by index.
 */
using System.Numerics;

namespace Features.TabletScreenSupport.Handlers;

/// <summary>The place and size of one element.</summary>
public class RectTransformData
{
    public Vector2 anchoredPosition;
    public Vector2 sizeDelta;
    public Vector2 anchorMin = new(0.5f);
    public Vector2 anchorMax = new(0.5f);
    public Vector2 pivot = new(0.5f);

    /// <summary>In degrees.</summary>
    public float rotation;

    /// <summary>
    /// One rather than the type's own default of zero, with which an entry that sets no scale would
    /// shrink its element to nothing.
    /// </summary>
    public Vector3 scale = Vector3.One;

    public static RectTransformData Of(LayoutRect element) => new()
    {
        anchoredPosition = element.AnchoredPosition,
        sizeDelta = element.SizeDelta,
        anchorMin = element.AnchorMin,
        anchorMax = element.AnchorMax,
        pivot = element.Pivot,
        rotation = element.LocalRotation,
        scale = element.LocalScale,
    };

    public void ApplyTo(LayoutRect element)
    {
        // The position counts from the anchors and the pivot.
        element.AnchorMin = anchorMin;
        element.AnchorMax = anchorMax;
        element.Pivot = pivot;
        element.AnchoredPosition = anchoredPosition;
        element.SizeDelta = sizeDelta;
        element.LocalRotation = rotation;
        element.LocalScale = scale;
    }
}
