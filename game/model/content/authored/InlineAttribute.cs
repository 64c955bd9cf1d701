namespace Veltrane;

/// <summary>The members of this field's record stand in JSON among those of its owner, which must have made the record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InlineAttribute : Attribute;
