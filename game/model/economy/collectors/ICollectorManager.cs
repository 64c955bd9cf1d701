namespace Veltrane;

public interface ICollectorManager
{
    /// <summary>Files the collector, replacing one with the same keys, and starts it.</summary>
    void RegisterCollector(ICollectorEntity collectorEntity);

    void RegisterCollectors(ICollectorEntity[] collectorEntities);

    /// <summary>By the id of its collector data, not of the entity. Throws when there is none.</summary>
    ICollectorEntity GetCollector(string collectorId);

    ICollectorEntity[] GetCollectors();

    /// <summary>The collector that is bought with that currency or has it as a card. Throws when there is none.</summary>
    ICollectorEntity GetAssociatedCollectorByCurrency(string currencyId);
}
