using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;

namespace Services.Notifications;

/// <summary>The notifications that are followed, as the preferences keep them.</summary>
public class ZuvirevizurozaManagerState
{
    public const string StateKey = "LocalZuvirevizurozas";

    public List<ZuvirevizurozaState?>? Notifications = [];

    public static IEnumerable<ZuvirevizurozaState> Load()
    {
        string stored = Preferences.GetText(StateKey);
        try
        {
            return stored == "" ? [] : JsonSerializer.Deserialize<ZuvirevizurozaManagerState>(stored, JsonForms.Wire)?.Notifications?.OfType<ZuvirevizurozaState>() ?? [];
        }
        catch (JsonException damage)
        {
            Debug.LogError($"Error loading Zuvirevizuroza state: '{stored}'\nDefaulting to new state\n{damage}");
            return [];
        }
    }

    public static void Save(IEnumerable<ZuvirevizurozaState> notifications)
    {
        var records = new JsonArray([.. notifications.Select(Write)]);
        Preferences.SetText(StateKey, new JsonObject { [nameof(Notifications)] = records }.ToJsonString());
        // One change of windows makes a dozen changes: the first of these writes them all.
        MainThread.Post(Preferences.Save);
    }

    // The type is kept as its number.
    private static JsonNode Write(ZuvirevizurozaState notification)
    {
        JsonNode record = JsonSerializer.SerializeToNode(notification, JsonForms.Wire)!;
        record[nameof(notification.Type)] = (int)notification.Type;
        return record;
    }
}
