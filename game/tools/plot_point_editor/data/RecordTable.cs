using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>Entries by the type of record that the caller names, and by id. A later one replaces an earlier one.</summary>
/// <param name="noun">What its entries are called in errors.</param>
internal sealed class RecordTable<TEntry>(string noun) where TEntry : class
{
    private readonly Dictionary<Type, Dictionary<string, TEntry>> _maps = [];

    public void Add(Type type, string id, TEntry entry)
    {
        if (!_maps.TryGetValue(type, out Dictionary<string, TEntry>? map)) _maps[type] = map = [];
        map[id] = entry;
    }

    public bool Has(Type type, string id) => _maps.GetValueOrDefault(type)?.ContainsKey(id) == true;

    public TEntry Get(Type type, string id) =>
        Has(type, id) ? _maps[type][id] : throw new PlotPointDataNotFoundException($"{type.Name} with ID {id} could not be found");

    public TEntry[] Get(Type type, string[] ids) => ids is [] || _maps.ContainsKey(type)
        ? Array.ConvertAll(ids, id => Get(type, id))
        : throw new PlotPointDataNotFoundException($"No {noun} of type {type.FullName} could be found");

    public TEntry[] GetAll(Type type) => _maps.GetValueOrDefault(type)?.Values.ToArray() ?? [];

    public bool Remove(Type type, string id) => _maps.GetValueOrDefault(type)?.Remove(id) == true;

    public bool RemoveAll(Type type) => _maps.Remove(type);

    public void Clear() => _maps.Clear();
}
