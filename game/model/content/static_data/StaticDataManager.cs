/*
 * Keeps the records of the loaded content in memory, in one table for each type and by id within
 * it. Adding files the same record under its declared type and that type's interfaces, then queues
 * an event with what was added. Lookups read only the table of the requested type, so a record is
 * found just by the types it was filed under. Load subscribes to the action that empties the
 * tables; Cleanup unsubscribes and empties them too.
 */
namespace Veltrane;

public class StaticDataManager(IEventManager eventManager) : IStaticDataManager, IService
{
    private readonly IEventManager _eventManager = eventManager;

    /// <summary>For each type, its records by id in the order in which they were added.</summary>
    protected Dictionary<Type, OrderedDictionary<string, object>> _entityDatabase { get; } = [];

    public void Load(Action<IService>? callback = null)
    {
        _eventManager.SubscribeEventListener<ClearContentAction>(OnClearContent);
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        _eventManager.UnsubscribeEventListener<ClearContentAction>(OnClearContent);
        _entityDatabase.Clear();
    }

    public bool HasData<T>(string id) => _entityDatabase.TryGetValue(typeof(T), out var records) && records.ContainsKey(id);

    public T? GetData<T>(string id)
    {
        if (!_entityDatabase.TryGetValue(typeof(T), out var records))
            ReportNotFound($"Data type: {typeof(T).FullName} not found with id {id}");
        else if (records.TryGetValue(id, out var record))
            return (T)record;
        else
            ReportNotFound($"Data id: {typeof(T).FullName} not found with id {id}");
        return default;
    }

    /// <summary>
    /// Unlike the lookup by id, an unknown type gives an empty sequence and no report. Adding a new
    /// record of the type while a caller is still enumerating makes the enumeration throw.
    /// </summary>
    public IEnumerable<T> GetData<T>(Func<T, bool> predicate)
    {
        if (!_entityDatabase.TryGetValue(typeof(T), out var records)) yield break;
        foreach (T record in records.Values)
            if (predicate(record)) yield return record;
    }

    public T[]? GetDataForIds<T>(string[] ids)
    {
        // All ids are checked before any is converted, so one unknown id among three gives null
        // and no partial array. The result keeps the order of the ids.
        if (_entityDatabase.TryGetValue(typeof(T), out var records) && Array.TrueForAll(ids, records.ContainsKey))
            return Array.ConvertAll(ids, id => (T)records[id]);
        ReportNotFound($"Data type: {typeof(T).FullName} not found with ids {string.Join(", ", ids)}");
        return null;
    }

    public T[] GetAllData<T>() =>
        _entityDatabase.TryGetValue(typeof(T), out var records) ? [.. records.Values.Cast<T>()] : [];

    public void AddData<T>(T data) where T : IStaticData
    {
        AddDataSingle(data);
        SendStaticDataEvent([data]);
    }

    public void AddDataCollection<T>(T[] data) where T : IStaticData
    {
        // The whole batch is filed before its single event is queued.
        foreach (var record in data) AddDataSingle(record);
        SendStaticDataEvent([.. data]);
    }

    protected void AddDataSingle<T>(T data) where T : IStaticData
    {
        foreach (var type in RegistrationTypes<T>.All)
        {
            if (!_entityDatabase.TryGetValue(type, out var records)) _entityDatabase[type] = records = [];
            records.TryAdd(data.id, data);
        }
    }

    protected void SendStaticDataEvent(IStaticData[] data)
    {
        var added = _eventManager.GetEvent<StaticDataAddedEvent>();
        added.data = data;
        _eventManager.QueueEvent(added);
    }

    protected void OnClearContent(ClearContentAction action) => _entityDatabase.Clear();

    private void ReportNotFound(string message) => _eventManager.SendException(this, new DataNotFoundException(message));

    /// <summary>What a record that was added as a T is found by.</summary>
    private static class RegistrationTypes<T>
    {
        /// <summary>
        /// Worked out once for each T, so reflection doesn't run at every add. T is the type at the
        /// call: a record passed as IStageData is filed under IStageData and its parent interfaces,
        /// not under its own class.
        /// </summary>
        public static readonly Type[] All = [typeof(T), .. typeof(T).GetInterfaces()];
    }
}
