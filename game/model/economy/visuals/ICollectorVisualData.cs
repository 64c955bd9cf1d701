namespace Veltrane;

public interface ICollectorVisualData
{
    /// <summary>Fetched when it is shown on the map.</summary>
    Named<Template> CollectorTemplate { get; }
}
