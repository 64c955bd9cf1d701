using System.Numerics;

namespace Tests.Tutorials;

/// <summary>Knows whether a tap would get through to a button.</summary>
internal static class Finger
{
    /// <summary>Its middle on the screen; null when it is grey or covered there.</summary>
    public static Vector2? Reach(Button button) => Reach(button, button.Node.TransformPoint(new Vector3(button.Rect.Rect.Center, 0)));

    public static Vector2? Reach(Button button, Vector3 inWorld)
    {
        List<Surface> hits = [];
        Vector2 place = Camera.Main!.WorldToScreen(inWorld);
        HitTest.All(place, hits);
        bool isOnScreen = new Rect(0, 0, App.ScreenSize.X, App.ScreenSize.Y).Contains(place);
        return isOnScreen && button.Clickable() && hits is [var top, ..] && top.Object.Node.IsChildOf(button.Node) ? place : null;
    }
}
