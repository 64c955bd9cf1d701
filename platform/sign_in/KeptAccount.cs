using System.Text.Json.Nodes;

namespace Platform.SignIn;

/// <summary>An account as files hold it: its id, and the accounts elsewhere that open it.</summary>
public sealed record KeptAccount(string Id, IReadOnlyList<ProviderEntry> Providers)
{
    /// <summary>Null when the providers are misshapen.</summary>
    internal static KeptAccount? Read(string id, JsonNode? providers) =>
        providers is JsonObject links && links.All(link => ServerJson.ValueOf<string>(link.Value) != null)
            ? new KeptAccount(id, [.. links.Select(link => new ProviderEntry(link.Key, (string)link.Value!))])
            : null;

    internal JsonNode WriteProviders() => new JsonObject(Providers.Select(entry => KeyValuePair.Create(entry.ProviderId, (JsonNode?)entry.UserId)));
}
