/*
 * Picks three fixed keys out of a JSON payload and returns them as a dictionary. Empty input,
 * broken JSON or a JSON value that is no object gives "unknown" for each key instead of an
 * exception.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services.Notifications;

/// <summary>Reads a notification as the other kind of phone hands it over. On ours nothing comes this way.</summary>
public static class NativeFcmNotificationBridge
{
    public const string Unknown = "unknown";

    private static readonly string[] Keys = ["gcm.message_id", "fcm_title", "fcm_body"];

    public static Dictionary<string, string?>? HandlePayload(string? json)
    {
        try
        {
            // The JSON text "null" yields no node, so the result is null; a key that is missing or
            // holds no string gets null.
            if (!string.IsNullOrEmpty(json)) return JsonNode.Parse(json)?.AsObject() is { } payload ? Keys.ToDictionary(key => key, key => GetString(payload, key)) : null;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            Debug.LogError($"[PushAnalytics] Failed to parse notification payload: {failure}");
        }
        return Keys.ToDictionary(key => key, string? (_) => Unknown);
    }

    private static string? GetString(JsonObject payload, string key) => payload[key] is JsonValue value && value.TryGetValue(out string? text) ? text : null;
}
