namespace Lantern;

/// <summary>
/// Keeps the sizes and places that follow from others up to date: once a frame, before drawing, or at once on request.
/// Only rectangles that changed, and those that depend on them, are worked out again.
/// </summary>
public static class Layout
{
    private static LayoutQueue Queue => ProcessState.Of<LayoutQueue>();

    /// <summary>To be called when what a component wants (<see cref="ILayoutElement.Measure"/>) or how it arranges has changed.</summary>
    public static void MarkChanged(LayoutRect rect)
    {
        Queue.Measure(rect);
        if (rect.State.Controllers > 0)
            Queue.Arrange(rect);
    }

    /// <summary>The same for a component's own rectangle, if the component is in use: else it is heard when it is enabled.</summary>
    public static void MarkChanged(Component component)
    {
        if (component.ActiveAndEnabled)
            MarkChanged(component.Rect);
    }

    /// <summary>Settles all pending changes now, so that sizes and places can be read in this frame.</summary>
    public static void RebuildNow(LayoutRect rect)
    {
        MarkChanged(rect);
        Update();
    }

    /// <summary>Settles all pending changes. The host calls it each frame.</summary>
    public static void Update()
    {
        DrawOrder.Current.FitCanvases();
        Queue.Settle();
    }

    /// <summary>The smallest, preferred and flexible size of a rectangle, all its components heard.</summary>
    public static LayoutSize Wanted(LayoutRect rect, Axis axis) => Queue.Wanted(rect, axis);

    internal static void ChildrenChanged(LayoutRect rect)
    {
        if (rect.State.Group != null)
            MarkChanged(rect);
    }

    internal static void SizeChanged(LayoutRect rect) => Queue.SizeChanged(rect);
}
