/*
 * Keeps the dictionary in Entries and uses the two arrays only as its stored form. The serializer
 * calls OnSerializing before writing and OnDeserialized after reading, so the arrays may be stale
 * in between.
 */
using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>A dictionary that is stored as two arrays of the same order.</summary>
public class SerializableGenericDictionaryBase<TKey, TValue> : IJsonOnSerializing, IJsonOnDeserialized where TKey : notnull
{
    private TKey[] _keys = [];
    private TValue?[] _values = [];

    [JsonIgnore]
    public Dictionary<TKey, TValue?> Entries = [];

    public void OnSerializing() => (_keys, _values) = ([.. Entries.Keys], [.. Entries.Values]);

    public void OnDeserialized()
    {
        Entries.Clear();
        // A key without a value gets the default, surplus values are ignored, and the last of
        // equal keys wins: keys a, b with the value 1 give a = 1, b = default.
        for (int i = 0; i < _keys.Length; i++) Entries[_keys[i]] = i < _values.Length ? _values[i] : default;
    }
}
