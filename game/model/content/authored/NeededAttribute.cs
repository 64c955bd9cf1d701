namespace Veltrane;

/// <summary>Authors must write this text, though it begins empty: "" says that there is none. The content test names those that are left out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NeededAttribute : Attribute;
