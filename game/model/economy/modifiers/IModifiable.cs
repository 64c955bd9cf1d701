namespace Veltrane;

/// <summary>A model object whose numbers modifiers change: a business, a collector, a stage.</summary>
public interface IModifiable
{
    IModifiableData modifiableData { get; }
}
