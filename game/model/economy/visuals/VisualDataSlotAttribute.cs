namespace Veltrane;

/// <summary>This number is the slot of a visual record of the given kind. The content test looks whether there is one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VisualDataSlotAttribute(VisualDataSlotType type) : Attribute
{
    public VisualDataSlotType Type { get; } = type;
}

public enum VisualDataSlotType
{
    Generator,
    Character,
    Currency,
    UpgradeableCurrency,
    Cooler,
    Modifier,
    Stage,
    Rarity,
    Collector,
}
