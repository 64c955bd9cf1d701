using System.IO.Compression;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using Core;
using Core.Json;

namespace Server;

/// <summary>One call of the game server: made by its caller, sent once, and not used again.</summary>
public class HTTPRequest
{
    /// <summary>A call whose body is made of fields. The transport adds its own, even when there are none.</summary>
    public HTTPRequest(string endpoint, string httpMethod, Dictionary<string, object?>? bodyObject, Dictionary<string, string>? headers = null, bool useCastingJsonReader = false)
    {
        (Endpoint, HTTPMethod, BodyObject, Headers, UseCastingJsonReader) = (endpoint, httpMethod, bodyObject, headers, useCastingJsonReader);
        BodyString = "";
    }

    /// <summary>A call whose body is this text, or that has none.</summary>
    public HTTPRequest(string endpoint, string httpMethod, string? bodyString, Dictionary<string, string>? headers = null, bool useCastingJsonReader = false)
    {
        (Endpoint, HTTPMethod, BodyString, Headers, UseCastingJsonReader) = (endpoint, httpMethod, bodyString, headers, useCastingJsonReader);
        BodyStringProvided = true;
    }

    public string Endpoint { get; }

    public string HTTPMethod { get; }

    public Dictionary<string, object?>? BodyObject { get; private set; }

    public string? BodyString { get; private set; }

    public bool BodyStringProvided { get; }

    /// <summary>The body as the last attempt sent it.</summary>
    public byte[]? GZIPBodyStringBytes { get; private set; }

    public Dictionary<string, string>? Headers { get; set; }

    public bool IsBodyPrepared { get; set; }

    /// <summary>What went wrong, attempt by attempt.</summary>
    public List<Exception> Exceptions { get; } = [];

    /// <summary>For the season pass's answers, whose members are properties, some declared by their contracts.</summary>
    public bool UseCastingJsonReader { get; }

    /// <summary>Brings up to date what the body holds, before it is written for another attempt. An exception ends the call.</summary>
    public Action? BeforeRetry { get; set; }

    /// <summary>
    /// Builds what one attempt sends. The body is written anew each time, under the next number of the session: an old copy
    /// of the player's progress could otherwise overwrite a newer one.
    /// </summary>
    public HttpRequestMessage PrepareRequest(string serverBaseURL)
    {
        UserService.Session? session = UserService.Instance.CurrentSession;
        if (!BodyStringProvided) WriteBody(session);

        var message = new HttpRequestMessage(new HttpMethod(HTTPMethod), serverBaseURL + Endpoint);
        GZIPBodyStringBytes = BodyString is null ? null : GZIPString(BodyString);
        message.Content = new ByteArrayContent(GZIPBodyStringBytes ?? []);
        if (GZIPBodyStringBytes != null) message.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        message.Content.Headers.ContentEncoding.Add("gzip");
        message.Headers.ExpectContinue = false;
        if (session?.SessionID is { Length: > 0 } id) message.Headers.Add("X-VUXO-Session", id);
        foreach (var (name, value) in Headers ?? []) message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    public static byte[] GZIPString(string? stringToGZIP)
    {
        if (string.IsNullOrEmpty(stringToGZIP)) throw new ArgumentException("Attempting to GZIPString a null or empty string.");
        using var compressed = new MemoryStream();
        using (var gzip = new GZipStream(compressed, CompressionLevel.Fastest)) gzip.Write(Encoding.UTF8.GetBytes(stringToGZIP));
        byte[] bytes = compressed.ToArray();
        return bytes.Length > 0
            ? bytes
            : throw new InvalidOperationException("The result of GZIPString provided a 0 length byte array, input: " + stringToGZIP);
    }

    public override string ToString() => $"Endpoint: {Endpoint}, HTTPMethod: {HTTPMethod}";

    private void WriteBody(UserService.Session? session)
    {
        BodyObject ??= [];
        if (session != null)
        {
            string sequenceType = new SequenceTypeManager().GetSequenceType(Endpoint);
            BodyObject[sequenceType] = session.NextSequence(sequenceType);
        }
        BodyObject["versionMatrixTestVariant"] = PexilRemoteConfig.Instance.VersionMatrixTestVariant;
        BodyString = JsonSerializer.Serialize(BodyObject, JsonForms.Wire);
        if (string.IsNullOrEmpty(BodyString))
            throw new InvalidOperationException("BodyObject JSON stringify resulted in a null or empty BodyString, " + this);
    }
}
