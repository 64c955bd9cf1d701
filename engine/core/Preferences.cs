using System.Text.Json;
using System.Text.Json.Nodes;

namespace Lantern;

/// <summary>
/// Small values that the program remembers between runs. Kept in one file, which is written on <see cref="Save"/> and some
/// seconds after a change, while the program goes on, and before a pause or the end is over.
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

    /// <summary>Has them written now, on another thread: a drive can be slow.</summary>
    public static void Save() => Store.Save();
}

internal sealed class PreferenceStore
{
    private static readonly TimeSpan SaveDelay = TimeSpan.FromSeconds(5);
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };
    private static readonly JsonDocumentOptions EachKeyOnce = new() { AllowDuplicateProperties = false };

    private readonly string? _path;
    private readonly Lock _file = new();

    /// <summary>When to write what has changed, by the steady clock: the time of day can be set back. Null when there is nothing.</summary>
    private long? _dueAt;

    private bool _isWriting;

    /// <summary>Count the texts, so that a late thread puts none in place of a newer one.</summary>
    private int _lastText, _textInFile;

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
        _dueAt ??= After(SaveDelay);
    }

    public void Delete(string key)
    {
        if (Values.Remove(key))
            _dueAt ??= After(SaveDelay);
    }

    public void Clear()
    {
        Values.Clear();
        _dueAt ??= After(SaveDelay);
    }

    public void Save()
    {
        if (_dueAt == null)
            return;
        _dueAt = After(TimeSpan.Zero);
        SaveIfDue();
    }

    public void SaveIfDue()
    {
        if (_path != null && !_isWriting && _dueAt <= After(TimeSpan.Zero))
            SaveMeanwhile();
    }

    /// <summary>Returns when all is in the file, or can't be.</summary>
    public void Finish()
    {
        if (_path == null || (_dueAt == null && !_isWriting))
            return;
        _dueAt = null;
        try
        {
            Write(Values.ToJsonString(Readable), ++_lastText);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            TryLater(failure);
        }
    }

    private static long After(TimeSpan time) =>
        Clock.Provider.GetTimestamp() + (long)(time.TotalSeconds * Clock.Provider.TimestampFrequency);

    private async void SaveMeanwhile()
    {
        (_dueAt, _isWriting) = (null, true);
        string text = Values.ToJsonString(Readable);
        int number = ++_lastText;
        try
        {
            await PlatformWork.Run("preferences", () => Task.Run(() => Write(text, number)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            TryLater(failure);
        }
        _isWriting = false;
    }

    private void Write(string text, int number)
    {
        lock (_file)
        {
            if (number < _textInFile)
                return;
            SafeFile.Write(_path!, text);
            _textInFile = number;
        }
    }

    /// <summary>The values hold until the program ends, and by then there may be room again.</summary>
    private void TryLater(Exception failure)
    {
        _dueAt ??= After(SaveDelay);
        Log.Warning($"The preferences can't be written, and are tried again soon: {failure.Message}");
    }
}
