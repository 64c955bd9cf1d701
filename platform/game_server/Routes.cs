using System.Collections.Specialized;
using System.Text.Json.Nodes;
using System.Web;

namespace Platform.GameServer;

/// <summary>Which feature answers which path.</summary>
internal sealed class Routes
{
    private readonly Dictionary<string, Func<ServerCall, JsonObject>> _calls = [];
    private readonly Dictionary<string, Func<NameValueCollection, string?>> _pages = [];
    private readonly Dictionary<string, Func<NameValueCollection, bool>> _donePages = [];

    /// <param name="path">One step of it may be *, which the handler reads as <see cref="ServerCall.Argument"/>.</param>
    /// <param name="handler">Gives the answer without its envelope, or throws a <see cref="ServerRefusal"/>.</param>
    public void Add(string path, Func<ServerCall, JsonObject> handler) => _calls.Add(path, handler);

    /// <summary>For a call that needs nothing but the bare envelope.</summary>
    public void Acknowledge(string path) => Add(path, _ => []);

    /// <summary>For a page of our own whose visit does something.</summary>
    /// <param name="path">The path of its address.</param>
    /// <param name="visit">Gets the address's parameters, which anybody can have written. May name another page to be shown.</param>
    public void AddPage(string path, Func<NameValueCollection, string?> visit) => _pages.Add(path, visit);

    /// <summary>For a page that has something for each player once. Links to it go when the player has had that.</summary>
    public void AddOncePage(string path, Func<NameValueCollection, bool> isDone) => _donePages.Add(path, isDone);

    /// <summary>Null when the path is nobody's.</summary>
    public JsonObject? Answer(ServerCall call)
    {
        if (_calls.TryGetValue(call.Endpoint, out Func<ServerCall, JsonObject>? handler)) return handler(call);
        string[] steps = call.Endpoint.Split('/');
        for (int i = 1; i < steps.Length; i++)
        {
            if (_calls.TryGetValue(string.Join('/', [.. steps[..i], "*", .. steps[(i + 1)..]]), out handler))
                return handler(call with { Argument = Uri.UnescapeDataString(steps[i]) });
        }
        return null;
    }

    public string? Visit(Uri address) => _pages.GetValueOrDefault(address.AbsolutePath)?.Invoke(HttpUtility.ParseQueryString(address.Query));

    public bool IsDone(Uri address) => _donePages.GetValueOrDefault(address.AbsolutePath)?.Invoke(HttpUtility.ParseQueryString(address.Query)) == true;
}
