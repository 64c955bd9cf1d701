using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>A call as the server reads it.</summary>
internal sealed record ServerCall(string Endpoint, JsonObject Body, string? Token, string? UserId, string? SessionId)
{
    public static async Task<ServerCall> Read(HttpRequestMessage request, CancellationToken cancellation) => new(
        request.RequestUri!.AbsolutePath,
        await ReadBody(request.Content, cancellation).ConfigureAwait(false),
        Header(request, "Authorization")?.Split(' ') is ["Bearer", var token] ? token : null,
        Header(request, "uid"),
        Header(request, "X-VUXO-Session"));

    public string Text(string member) => Body[member] is JsonValue value && value.TryGetValue(out string? text) ? text : "";

    private static string? Header(HttpRequestMessage request, string name) =>
        request.Headers.TryGetValues(name, out IEnumerable<string>? values) ? values.First() : null;

    private static async Task<JsonObject> ReadBody(HttpContent? content, CancellationToken cancellation)
    {
        if (content is null) return [];
        using Stream compressed = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
        if (compressed.Length == 0) return [];
        try
        {
            using var plain = new StreamReader(new GZipStream(compressed, CompressionMode.Decompress), Encoding.UTF8);
            return ServerJson.Parse(plain.ReadToEnd())?.AsObject() ?? [];
        }
        catch (Exception mistake) when (mistake is InvalidDataException or JsonException or InvalidOperationException)
        {
            throw new ServerRefusal(ServerRefusal.BadRequest, "The body can't be read: " + mistake.Message);
        }
    }
}
