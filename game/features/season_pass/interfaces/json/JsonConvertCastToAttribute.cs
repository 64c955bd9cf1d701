namespace Features.GamePass;

/// <summary>Says as what a property is read that is declared with an interface, or a list of one.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class JsonConvertCastToAttribute(Type concreteType) : Attribute
{
    public Type ConcreteType { get; } = concreteType;
}
