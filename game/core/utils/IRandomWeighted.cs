namespace Veltrane;

/// <summary>Something that can be drawn by its weight.</summary>
public interface IRandomWeighted
{
    int randomWeight { get; }
}
