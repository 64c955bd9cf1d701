namespace Veltrane;

public interface ICollectorEntityData : IBaseCollectorEntityData
{
    string collectorDataId { get; }

    /// <summary>Tries to buy itself whenever a stage has loaded.</summary>
    bool autoBuyWhenAvailable { get; }
}
