/*
 * Holds every value as text and converts on the way in and out. Set marks the store dirty, and
 * Save writes keys and values as two parallel arrays and clears the mark.
 */
using System.Globalization;
using System.Text.Json;
using Core.Json;

namespace Veltrane;

/// <summary>A small store of texts and numbers by key.</summary>
public class SimpleKeyValueGameSave
{
    private readonly Dictionary<string, string> _entries = [];

    /// <summary>Whether something was set since the store was last saved.</summary>
    public bool IsDirty { get; private set; }

    public string GetString(string key, string fallback = "") => _entries.GetValueOrDefault(key, fallback);

    /// <summary>
    /// A number that is missing or can't be parsed gives the fallback instead of an error.
    /// </summary>
    public T Get<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(GetString(key), CultureInfo.InvariantCulture, out T? value) ? value : fallback;

    public void Set<T>(string key, T value)
    {
        // The invariant culture matches Get, so 1.5 is read back alike on any device.
        _entries[key] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        IsDirty = true;
    }

    public void Save(Stream stream)
    {
        JsonSerializer.Serialize(stream, new Entries { keys = [.. _entries.Keys], values = [.. _entries.Values] }, JsonForms.Wire);
        // Comes after the write, so a failed save leaves the store dirty.
        IsDirty = false;
    }

    private sealed class Entries
    {
        /// <summary>
        /// Under JsonForms.Wire these field names are the stored member names, so renaming them
        /// changes the format.
        /// </summary>
        public string[] keys = [];
        public string[] values = [];
    }
}
