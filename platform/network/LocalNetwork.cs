using System.Net;

namespace Platform.Network;

/// <summary>
/// The internet as the game sees it: requests go to the servers inside the program, by their addresses, and arrive in the
/// order in which they were sent. Every other address answers with an empty page, for the game claims to be online.
/// </summary>
public sealed class LocalNetwork(Surroundings surroundings) : HttpMessageHandler
{
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(1);

    private readonly Dictionary<string, HttpMessageInvoker> _servers = new(StringComparer.OrdinalIgnoreCase);
    private Task _lastArrival = Task.CompletedTask;

    public Conduct Conduct { get; } = new(surroundings);

    /// <summary>Lets the server answer for the host of this address.</summary>
    public void Connect(Uri address, HttpMessageHandler server) => _servers[address.Host] = new HttpMessageInvoker(server);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        var arrival = new TaskCompletionSource();
        Task before = Interlocked.Exchange(ref _lastArrival, arrival.Task);
        Task<HttpResponseMessage> answer;
        try
        {
            await Conduct.Answer(cancellation).ConfigureAwait(false);
            // Waits on the clock: a host that steps the time would take any other wait for work, and never get to the call before.
            while (!before.IsCompleted) await Task.Delay(Moment, surroundings.Time, cancellation).ConfigureAwait(false);
            answer = Deliver(request, cancellation);
        }
        finally
        {
            // A call that got lost lets none pass those before it.
            _ = before.ContinueWith(_ => arrival.SetResult(), TaskContinuationOptions.ExecuteSynchronously);
        }
        return await answer.ConfigureAwait(false);
    }

    /// <summary>Unless it was told to be slow, the server has dealt with the call when this returns.</summary>
    private Task<HttpResponseMessage> Deliver(HttpRequestMessage request, CancellationToken cancellation) =>
        _servers.TryGetValue(request.RequestUri!.Host, out HttpMessageInvoker? server)
            ? server.SendAsync(request, cancellation)
            : Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK));
}
