using System.Numerics;

namespace Lantern;

/// <summary>Finds where on the screen a finger would have to touch an object, and refuses when the touch would reach another.</summary>
internal static class TapTarget
{
    public static Vector2 Find(string nameOrPath)
    {
        List<SceneObject> named = [.. Search.AllByPath(nameOrPath)];
        if (named.Count == 0)
            throw new InvalidOperationException($"No active object is called \"{nameOrPath}\".");
        string problem = "";
        foreach (SceneObject thing in named)
        {
            Vector2 middle = Middle(thing);
            problem = Problem(thing, middle);
            if (problem == "")
                return middle;
        }
        throw new InvalidOperationException(problem);
    }

    private static Vector2 Middle(SceneObject thing)
    {
        Rect extent = thing.Node is LayoutRect rect ? rect.Rect : thing.GetInChildren<Surface>()?.Extent ?? default;
        return View.Current.ToScreen(Vector2.Transform(extent.Center, thing.Node.LocalToWorld));
    }

    private static string Problem(SceneObject thing, Vector2 at)
    {
        Vector2 screen = App.ScreenSize;
        if (!new Rect(0, 0, screen.X, screen.Y).Contains(at))
            return $"{thing} is off the screen, at {at}.";
        var hits = new List<Surface>();
        HitTest.All(at, hits);
        if (hits.Count == 0)
            return $"{thing} takes no taps at {at}: it is cut off, switched off, or nothing in it wants them.";
        Node top = hits[0].Object.Node;
        // The text on a button stands for the button.
        if (!top.IsChildOf(thing.Node) && !thing.Node.IsChildOf(top))
            return $"{thing} is covered by {top}.";
        if (PointerInput.Current == null)
            return $"{thing} can't be tapped: no pointer input is switched on.";
        bool isHeard = (PointerInput.FindReceiver<IPointerClick>(top.Object) ?? PointerInput.FindReceiver<IPointerDown>(top.Object)) != null;
        return isHeard ? "" : $"Nothing listens to taps on {thing}.";
    }
}
