using System.Numerics;

namespace Extensions;

public static class LayoutRectExtensions
{
    public static Vector2 GetSize(this LayoutRect rect) => rect.Size;

    public static float GetWidth(this LayoutRect rect) => rect.Width;

    public static float GetHeight(this LayoutRect rect) => rect.Height;

    public static void SetWidth(this LayoutRect rect, float width) => rect.SetSize(Axis.Horizontal, width);

    public static void SetHeight(this LayoutRect rect, float height) => rect.SetSize(Axis.Vertical, height);

    public static void SetPivotAndAnchors(this LayoutRect rect, Vector2 point) => rect.Pivot = rect.AnchorMin = rect.AnchorMax = point;

    /// <summary>Takes over the other one's size and pivot.</summary>
    public static void Clone(this LayoutRect target, LayoutRect source)
    {
        if (target.WorldScale != source.WorldScale) Debug.LogWarning($"{target} and {source} differ in scale");
        (target.SizeDelta, target.Pivot) = (source.SizeDelta, source.Pivot);
    }

    /// <summary>The space between its lower left and upper right corners in the world.</summary>
    public static Rect GetScreenCoordinatesOfCorners(this LayoutRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        return Between(new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
    }

    /// <summary>The same on the screen, in pixels.</summary>
    public static Rect GetScreenCoordinatesOfCorners(this LayoutRect rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        return Between(camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
    }

    /// <summary>Its place on the screen, measured from the top of the safe area.</summary>
    public static Rect LayoutRectToScreenSpace(this LayoutRect rect)
    {
        Vector2 size = rect.Size * new Vector2(rect.WorldScale.X, rect.WorldScale.Y);
        Vector3 position = rect.Position;
        return new Rect(
            position.X - size.X * rect.Pivot.X, App.SafeArea.Height - position.Y - size.Y * (1 - rect.Pivot.Y), size.X, size.Y);
    }

    /// <summary>A point of the world as the parent rectangle sees it. Canvases stand in the same world as everything else.</summary>
    public static Vector2 WorldPointToCanvasLocalPoint(this LayoutRect parent, Vector3 worldPoint)
    {
        Vector3 local = parent.InverseTransformPoint(worldPoint);
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Where the target must be anchored to stand on the source.</summary>
    public static Vector2 ProjectToLayoutRect(this LayoutRect source, LayoutRect target) =>
        target.WorldPointToCanvasLocalPoint(source.Position) + target.AnchoredPosition;

    /// <summary>How many of its corners are on the screen.</summary>
    public static int CountCornersVisibleFrom(this LayoutRect rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        int visible = 0;
        foreach (Vector3 corner in corners)
        {
            Vector2 point = camera.WorldToScreen(corner);
            if (point.X >= 0 && point.X < App.ScreenSize.X && point.Y >= 0 && point.Y < App.ScreenSize.Y) visible++;
        }
        return visible;
    }

    public static bool IsFullyVisibleFrom(this LayoutRect rect, Camera camera) => rect.CountCornersVisibleFrom(camera) == 4;

    public static bool IsVisibleFrom(this LayoutRect rect, Camera camera) => rect.CountCornersVisibleFrom(camera) > 0;

    private static Rect Between(Vector2 lowerLeft, Vector2 upperRight) =>
        new(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);
}
