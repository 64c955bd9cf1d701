namespace Lantern;

/// <summary>A column, from top to bottom.</summary>
public sealed class VerticalGroup : LinearGroup
{
    private protected override Axis Direction => Axis.Vertical;
}
