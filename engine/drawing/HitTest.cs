using System.Numerics;

namespace Lantern;

/// <summary>A component that decides whether its object's surface takes a tap at some point, or lets it pass to what is behind.</summary>
public interface ITapFilter
{
    bool TakesTap(Vector2 screen);
}

/// <summary>Finds what lies under a point of the screen.</summary>
public static class HitTest
{
    /// <summary>Fills the list with all that takes taps at that pixel (from the lower left corner), topmost first.</summary>
    public static void All(Vector2 screen, List<Surface> into)
    {
        into.Clear();
        DrawOrder order = DrawOrder.Current;
        order.Refresh();
        Vector2 world = View.Current.ToWorld(screen);
        ReadOnlySpan<Surface> surfaces = order.Surfaces;
        for (int i = surfaces.Length - 1; i >= 0; i--)
        {
            if (TakesTap(surfaces[i], world, screen))
                into.Add(surfaces[i]);
        }
    }

    private static bool TakesTap(Surface surface, Vector2 world, Vector2 screen)
    {
        if (!surface.TakesTaps || surface.Canvas is { TakesTaps: false } || surface.Fader is { LetsTapsReach: false })
            return false;
        if (!surface.IsAt(world) || surface.Clip?.IsOpenAt(world) == false)
            return false;
        IReadOnlyList<Component> components = surface.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is ITapFilter filter && components[i].Enabled && !filter.TakesTap(screen))
                return false;
        }
        return true;
    }
}
