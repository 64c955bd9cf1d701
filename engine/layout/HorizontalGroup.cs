namespace Lantern;

/// <summary>A row, from left to right.</summary>
public sealed class HorizontalGroup : LinearGroup
{
    private protected override Axis Direction => Axis.Horizontal;
}
