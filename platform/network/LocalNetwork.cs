using System.Net;

namespace Platform.Network;

/// <summary>
/// The internet as the game sees it: requests go to the servers inside the program, by their addresses.
/// Every other address answers with an empty page, for the game claims to be online.
/// </summary>
public sealed class LocalNetwork(Surroundings surroundings) : HttpMessageHandler
{
    private readonly Dictionary<string, HttpMessageInvoker> _servers = new(StringComparer.OrdinalIgnoreCase);

    public Conduct Conduct { get; } = new(surroundings);

    /// <summary>Lets the server answer for the host of this address.</summary>
    public void Connect(Uri address, HttpMessageHandler server) => _servers[address.Host] = new HttpMessageInvoker(server);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        await Conduct.Answer(cancellation).ConfigureAwait(false);
        return _servers.TryGetValue(request.RequestUri!.Host, out HttpMessageInvoker? server)
            ? await server.SendAsync(request, cancellation).ConfigureAwait(false)
            : new HttpResponseMessage(HttpStatusCode.OK);
    }
}
