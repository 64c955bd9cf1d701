using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The posts of content/server/news.json. Each has its <see cref="Recurrence"/>, an id, perhaps a picture and a link, and its words
/// in each language. Every time that one comes round, it is a new post.
/// </summary>
internal sealed class NewsFeature(ServerState server) : ServerFeature(server)
{
    private readonly JsonArray _entries = server.Content("news.json")?.AsArray() ?? [];

    public override void AddRoutes(Routes routes) => routes.Add("/newsFeature/getNewsList", _ => new JsonObject { ["availableNewsFeatures"] = Published() });

    private JsonArray Published() =>
    [
        .. from entry in _entries
           let running = Recurrence.Read(entry!).Running(Now)
           where running is not null
           orderby running.Value.Start descending
           select Post(entry!, running.Value),
    ];

    private JsonNode Post(JsonNode entry, Occurrence time)
    {
        JsonNode english = entry["en"]!, words = entry[Server.Surroundings.Language().ToLowerInvariant()] ?? english;
        return new JsonObject
        {
            ["_id"] = $"{entry["id"]}_{time.Number}",
            ["startDate"] = time.Start.UtcDateTime,
            ["newsImageUrl"] = (string?)entry["picture"],
            ["newsFeatureLink"] = (string?)entry["link"],
            ["newsFeatureTitle"] = (string?)english["title"],
            ["newsFeatureContent"] = (string?)english["text"],
            ["newsFeatureLinkTitle"] = (string?)english["link"],
            ["newsFeatureLocalizedTitle"] = (string?)words["title"],
            ["newsFeatureLocalizedContent"] = (string?)words["text"],
            ["newsFeatureLocalizedLinkTitle"] = (string?)words["link"],
        };
    }
}
