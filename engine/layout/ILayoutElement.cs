namespace Lantern;

/// <summary>A component that has a say in the size that layout groups and fitters give its rectangle.</summary>
public interface ILayoutElement
{
    /// <summary>Of several components on one object, the highest with an opinion decides; among equals, the largest size.</summary>
    int LayoutPriority => 0;

    /// <summary>Asked again only after <see cref="Layout.MarkChanged(Component)"/> or a new size. The height may follow from the width.</summary>
    LayoutSize Measure(Axis axis);
}
