namespace Lantern;

/// <summary>A node with a size, placed by anchors in its parent's rectangle.</summary>
public class LayoutRect : Node
{
}
