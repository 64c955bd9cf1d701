namespace UI;

/// <summary>Keeps a rectangle's place, width or height the same as those of others.</summary>
public class RectTransformMatcher : Component
{
    /// <summary>Its own if it isn't set.</summary>
    [Authored(Optional = true)]
    private LayoutRect? rectTransform;

    [Authored(Optional = true)]
    private bool syncPosition;

    [Authored(Optional = true)]
    private LayoutRect? positionSource;

    [Authored(Optional = true)]
    private bool syncWidth;

    [Authored(Optional = true)]
    private LayoutRect? widthSource;

    [Authored(Optional = true)]
    private bool syncHeight;

    [Authored(Optional = true)]
    private LayoutRect? heightSource;

    protected override void OnEnabled()
    {
        rectTransform ??= Node as LayoutRect;
        if (rectTransform is null) Enabled = false;
        else Match();
    }

    protected override void OnFrame() => Match();

    private void Match()
    {
        if (syncPosition && positionSource.Exists()) rectTransform!.AnchoredPosition = positionSource.AnchoredPosition;
        if (syncWidth && widthSource.Exists()) rectTransform!.SetWidth(widthSource.Width);
        if (syncHeight && heightSource.Exists()) rectTransform!.SetHeight(heightSource.Height);
    }
}
