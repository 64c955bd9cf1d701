namespace UI;

/// <summary>Names the place of a business in the town.</summary>
public class GeneratorPanelAnchor : Component
{
    [Authored(Optional = true)]
    public string Name = "";

    [Authored(Optional = true)]
    public int GeneratorIndex;

    public LayoutRect RectTransform => Rect;
}
