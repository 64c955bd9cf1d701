using System.Numerics;

namespace Tests.Engine;

/// <summary>An input system and a canvas of 540 × 960, one pixel a unit, on which widgets can be put.</summary>
public abstract class WidgetFixture : IDisposable
{
    protected WidgetFixture()
    {
        Input = new SceneObject("Input").Add<PointerInput>();
        Root = new SceneObject("Canvas", layout: true).Rect;
        Root.Object.Add<CanvasScaler>().ReferenceSize = new Vector2(540, 960);
        Root.Object.Add<Canvas>();
    }

    protected GameHost Host { get; } = new();
    protected PointerInput Input { get; }
    protected LayoutRect Root { get; }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A rectangle that takes taps, placed from the lower left corner of its parent.</summary>
    protected LayoutRect Box(string name, float x, float y, float width, float height, LayoutRect? parent = null)
    {
        LayoutRect rect = new SceneObject(name, parent ?? Root, layout: true).Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SetSize(new Vector2(width, height));
        rect.Object.Add<Picture>();
        return rect;
    }

    protected ScrollView Scroll(string name, float x, float y, float width, float height, LayoutRect? parent, float contentWidth, float contentHeight, bool vertical)
    {
        LayoutRect rect = Box(name, x, y, width, height, parent);
        LayoutRect content = Box(name + "Content", 0, 0, contentWidth, contentHeight, rect);
        rect.Object.SetActive(false);
        var view = rect.Object.Add<ScrollView>();
        (view.Content, view.Vertical, view.Horizontal) = (content, vertical, !vertical);
        rect.Object.SetActive(true);
        return view;
    }
}
