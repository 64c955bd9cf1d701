using System.Text.Json;
using System.Text.Json.Nodes;

namespace Lantern;

/// <summary>
/// Small values that the program remembers between runs. Kept in one file, which is written on <see cref="Save"/>,
/// some seconds after a change, on pause and on quitting.
/// </summary>
public static class Preferences
{
    private static PreferenceStore Store => ProcessState.Of<PreferenceStore>();

    public static bool Has(string key) => Store.Values.ContainsKey(key);

    public static string GetText(string key, string fallback = "") => Store.Get(key, fallback);

    public static void SetText(string key, string value) => Store.Set(key, value);

    public static int GetNumber(string key, int fallback = 0) => Store.Get(key, fallback);

    public static void SetNumber(string key, int value) => Store.Set(key, value);

    public static float GetReal(string key, float fallback = 0) => Store.Get(key, fallback);

    public static void SetReal(string key, float value) => Store.Set(key, value);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.Clear();

    public static void Save() => Store.Save();
}

internal sealed class PreferenceStore
{
    private static readonly TimeSpan SaveDelay = TimeSpan.FromSeconds(5);
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };
    private static readonly JsonDocumentOptions EachKeyOnce = new() { AllowDuplicateProperties = false };

    private readonly string? _path;

    /// <summary>By the steady clock: the time of day can be set back. Null when all is written.</summary>
    private long? _changedAt;

    public PreferenceStore()
    {
        // Without a host, as in the test of a single class, nothing is kept.
        _path = Host.Current == null ? null : Path.Combine(App.DataFolder, "preferences.json");
        Values = _path == null ? [] : SafeFile.Read(_path, text => JsonNode.Parse(text, documentOptions: EachKeyOnce)!.AsObject()) ?? [];
    }

    public JsonObject Values { get; }

    /// <summary>The value, or the fallback if there is none or it is of another kind.</summary>
    public T Get<T>(string key, T fallback) =>
        Values.TryGetPropertyValue(key, out JsonNode? node) && node is JsonValue value && value.TryGetValue(out T? found) ? found : fallback;

    public void Set<T>(string key, T value)
    {
        Values[key] = JsonValue.Create(value);
        _changedAt ??= Clock.Provider.GetTimestamp();
    }

    public void Delete(string key)
    {
        if (Values.Remove(key))
            _changedAt ??= Clock.Provider.GetTimestamp();
    }

    public void Clear()
    {
        Values.Clear();
        _changedAt ??= Clock.Provider.GetTimestamp();
    }

    public void SaveIfDue()
    {
        if (_changedAt is { } changed && Clock.Provider.GetElapsedTime(changed) >= SaveDelay)
            Save();
    }

    public void Save()
    {
        if (_changedAt == null || _path == null)
            return;
        try
        {
            SafeFile.Write(_path, Values.ToJsonString(Readable));
            _changedAt = null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The values hold until the program ends, and by then there may be room again.
            _changedAt = Clock.Provider.GetTimestamp();
            Log.Warning($"The preferences can't be written, and are tried again soon: {failure.Message}");
        }
    }
}
