/*
 * Turns an HTTP request into the record that routes and features work with. Read takes the address
 * and headers as they come and unzips the body into a JSON object, or throws a ServerRefusal when
 * that fails. Argument and Session keep their defaults there and are set by copying the record, as
 * Routes.Answer does for Argument.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>A call as the server reads it.</summary>
internal sealed record ServerCall(Uri Address, JsonObject Body, string? Token, string? UserId, string? SessionId)
{
    public string Endpoint => Address.AbsolutePath;

    /// <summary>The step of the path for which the route has a *.</summary>
    public string Argument { get; init; } = "";

    /// <summary>Null for a call that names none.</summary>
    public GameSession? Session { get; init; }

    /// <summary>Who calls. A call without a session is refused by asking.</summary>
    public Player Player => Session?.Player ?? throw new ServerRefusal(ServerRefusal.SessionExpired, "There is no session.");

    /// <summary>
    /// The token is null unless the header is the scheme and one value: "Bearer abc" gives abc,
    /// "Basic abc" gives null. Nothing is refused here for it.
    /// </summary>
    public static async Task<ServerCall> Read(HttpRequestMessage request, CancellationToken cancellation) => new(
        request.RequestUri!,
        await ReadBody(request.Content, cancellation).ConfigureAwait(false),
        Header(request, "Authorization")?.Split(' ') is ["Bearer", var token] ? token : null,
        Header(request, "uid"),
        Header(request, "X-VUXO-Session"));

    /// <summary>
    /// A member that is missing, null or not a string gives "", so callers test for empty.
    /// </summary>
    public string Text(string member) => Body[member] is JsonValue value && value.TryGetValue(out string? text) ? text : "";

    private static string? Header(HttpRequestMessage request, string name) =>
        request.Headers.TryGetValues(name, out IEnumerable<string>? values) ? values.First() : null;

    private static async Task<JsonObject> ReadBody(HttpContent? content, CancellationToken cancellation)
    {
        if (content is null) return [];
        using Stream compressed = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
        // Length needs a stream that knows its size. No bytes count as an object without members.
        if (compressed.Length == 0) return [];
        try
        {
            using var plain = new StreamReader(new GZipStream(compressed, CompressionMode.Decompress), Encoding.UTF8);
            // A JSON null becomes an empty object. An array or a bare value makes AsObject throw
            // InvalidOperationException, which the catch turns into a refusal.
            return ServerJson.Parse(plain.ReadToEnd())?.AsObject() ?? [];
        }
        catch (Exception mistake) when (mistake is InvalidDataException or JsonException or InvalidOperationException)
        {
            throw new ServerRefusal(ServerRefusal.BadRequest, "The body can't be read: " + mistake.Message);
        }
    }
}
