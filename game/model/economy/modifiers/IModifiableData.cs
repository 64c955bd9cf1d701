namespace Veltrane;

public interface IModifiableData
{
    /// <summary>The id that modifier data names as its target.</summary>
    string modifiableId { get; }
}
