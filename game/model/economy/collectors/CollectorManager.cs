/*
 * Finds registered collectors by the id of their definition or by a currency. One lookup holds buy
 * currencies and cards together, so when two collectors share a currency the one registered last
 * is returned. Registration also initializes the collector, and Cleanup cleans up the registered
 * ones before emptying both lookups.
 */
namespace Veltrane;

public class CollectorManager : ICollectorManager, IService
{
    /// <summary>
    /// Keeps the order of registration, which GetCollectors passes on.
    /// </summary>
    private readonly OrderedDictionary<string, ICollectorEntity> _collectorLookup = [];
    private readonly Dictionary<string, ICollectorEntity> _associatedCollectorLookup = [];

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        foreach (ICollectorEntity collector in _collectorLookup.Values)
            collector.Cleanup();
        _collectorLookup.Clear();
        _associatedCollectorLookup.Clear();
    }

    public void RegisterCollector(ICollectorEntity collectorEntity)
    {
        _collectorLookup[collectorEntity.collectorData.id] = collectorEntity;
        _associatedCollectorLookup[collectorEntity.collectorBalanceData.buyCurrencyId] = collectorEntity;
        foreach (string card in collectorEntity.collectorData.associatedUpgradeableCurrencyIds)
            _associatedCollectorLookup[card] = collectorEntity;
        // Comes last so that listeners to the initialized event can already find the collector
        // here.
        collectorEntity.Initialize();
    }

    public void RegisterCollectors(ICollectorEntity[] collectorEntities) =>
        Array.ForEach(collectorEntities, RegisterCollector);

    public ICollectorEntity GetCollector(string collectorId) => _collectorLookup.GetValueOrDefault(collectorId)
        ?? throw new ArgumentException($"Collector: {collectorId} cannot be found");

    public ICollectorEntity[] GetCollectors() => [.. _collectorLookup.Values];

    public ICollectorEntity GetAssociatedCollectorByCurrency(string currencyId) =>
        _associatedCollectorLookup.GetValueOrDefault(currencyId)
        ?? throw new ArgumentException($"Associated Collector for: {currencyId} cannot be found");
}
