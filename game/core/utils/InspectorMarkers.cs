namespace Core.Utils;

// How designer data is laid out in an editor; the game itself doesn't look at them.

[AttributeUsage(AttributeTargets.Field)]
public sealed class DividerAttribute(string header, string subtitle) : Attribute
{
    public string header { get; } = header;

    public string subtitle { get; } = subtitle;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumButtonsAttribute : Attribute
{
    public float minimumWidth { get; set; } = 40;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class SearchableEnumAttribute : Attribute;
