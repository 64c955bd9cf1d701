namespace Veltrane;

/// <summary>How one entity looks, apart from its rules.</summary>
public interface IVisualData
{
    string id { get; }
}
