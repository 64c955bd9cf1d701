using System.Diagnostics.CodeAnalysis;

namespace Quarn.Tools;

/// <summary>Keeps saved data in memory: for a tool that must not touch the player's save.</summary>
public class DummySerializer
{
    private readonly Dictionary<string, object> _dummyStorage = [];

    public bool hasDirtyData => false;

    public object[] dirtyData => [];

    public void MarkDirty<T>(string savedId, T objectToSerialize) where T : class => Serialize(savedId, objectToSerialize);

    public void SerializeDirty() { }

    public void Serialize<T>(string savedId, T objectToSerialize) where T : class => _dummyStorage[savedId] = objectToSerialize;

    /// <summary>False when nothing is stored there, or something of another type, which is logged.</summary>
    public bool Deserialize<T>(string savedId, [NotNullWhen(true)] out T? savedData) where T : class
    {
        object? stored = _dummyStorage.GetValueOrDefault(savedId);
        savedData = stored as T;
        if (stored is not (null or T)) Debug.LogError($"Unable to cast object of type '{stored.GetType()}' to type '{typeof(T)}'.");
        return savedData is not null;
    }

    public void Delete(string savedId) => _dummyStorage.Remove(savedId);

    public void DeleteAll() => _dummyStorage.Clear();
}
