namespace ScrollExtension.Core;

/// <summary>The base of rows that only keep the list's notes, and don't care where in the view they are.</summary>
public abstract class ScrollCell : Component, IScrollCellView
{
    public LayoutRect RTransform => Rect;

    public int TemplateId { get; set; }

    public int ContentIndex { get; set; }

    public int DataIndex { get; set; }

    public bool Active { get; set; }

    public abstract void OnChangedVisibility(bool visible);

    public void OnPositionChanged(float normalizedPosition)
    {
    }

    /// <summary>Shows one of the row's possible contents, and hides the others.</summary>
    protected static void ShowOnly(Component shown, params ReadOnlySpan<Component> others)
    {
        foreach (Component other in others) other.Object.SetActive(false);
        shown.Object.SetActive(true);
    }
}
