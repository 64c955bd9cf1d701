namespace Lantern;

/// <summary>
/// Marks a field or property that designers set in a template. Unless it is optional, a template that leaves it unset is an error.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute
{
    public bool Optional { get; set; }
}
