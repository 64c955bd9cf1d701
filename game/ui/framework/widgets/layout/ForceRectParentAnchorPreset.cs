using System.Numerics;

namespace UI;

/// <summary>Puts its parent, which it doesn't know before it is made, where it should be.</summary>
public class ForceRectParentAnchorPreset : Component
{
    [Authored(Optional = true)]
    private Vector2 anchorMin = new(0.5f);

    [Authored(Optional = true)]
    private Vector2 anchorMax = new(0.5f);

    [Authored(Optional = true)]
    private Vector2 pivot = new(0.5f);

    protected override void OnStarted()
    {
        if (Node.Parent is not LayoutRect parent) return;
        (parent.AnchorMin, parent.AnchorMax, parent.Pivot) = (anchorMin, anchorMax, pivot);
        parent.AnchoredPosition = Vector2.Zero;
    }
}
