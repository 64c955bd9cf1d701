namespace Veltrane;

/// <summary>
/// This string, or each string of this array, is the id of a record of one of the types. The content test follows it.
/// An empty string refers to nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GuidReferenceAttribute(params Type[] types) : Attribute
{
    public Type[] types { get; } = types;

    public Type[] excludes { get; init; } = [];
}
