namespace Lantern;

/// <summary>
/// A component that has a say in the size that layout groups and fitters give its rectangle. Of several on one object the largest
/// size counts, but a <see cref="LayoutElement"/> overrules them.
/// </summary>
public interface ILayoutElement
{
    /// <summary>Asked again only after <see cref="Layout.MarkChanged(Component)"/> or a new size. The height may follow from the width.</summary>
    LayoutSize Measure(Axis axis);
}
