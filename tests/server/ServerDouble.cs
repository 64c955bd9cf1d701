using System.IO.Compression;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Server;

namespace Tests.Server;

/// <summary>Answers the game's calls as a test likes, and keeps what was asked.</summary>
internal sealed class ServerDouble : HttpMessageHandler
{
    public const string Success = """{ "seq": 0 }""";

    private static readonly Uri Address = new("https://double.example");

    /// <summary>Takes the place of the game server.</summary>
    public ServerDouble()
    {
        GameNetwork.Current.Internet.Connect(Address, this);
        HTTPClient.Initialize(Address.GetLeftPart(UriPartial.Authority));
    }

    public List<(HttpRequestMessage Message, JsonNode? Body)> Calls { get; } = [];

    /// <summary>The status and the text of each answer; without a status none comes.</summary>
    public Func<HttpRequestMessage, (int Status, string Text)> Answer { get; set; } = _ => (200, Success);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        Stream body = await request.Content!.ReadAsStreamAsync(cancellation);
        Calls.Add((request, body.Length == 0 ? null : JsonNode.Parse(new GZipStream(body, CompressionMode.Decompress))));
        (int status, string text) = Answer(request);
        if (status == 0) throw new HttpRequestException("Nobody there");
        return new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(text, Encoding.UTF8) };
    }
}
