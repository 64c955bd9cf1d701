/*
 * Records what the game reports through an AnalyticsFile and gives the service's replies itself.
 * Initialize supplies the listener, so it has to come before Start if the conversion result is to
 * be heard. Start raises a status code first and then tells the listener of an organic install, or
 * of a failure when offline. Links reach the same listener, and one that arrives too early is held
 * for Initialize.
 */
using System.Collections.Specialized;
using System.Text.Json;
using System.Web;
using Platform.Analytics;

namespace Platform.Attribution;

/// <summary>Every player has come by themselves. What the service would get is written to a file in the data folder.</summary>
public sealed class LocalAttribution(Surroundings surroundings) : IAttributionService
{
    private const int Ok = 200, NoDevKey = 41;

    private readonly AnalyticsFile _file = new(surroundings, "attribution");
    private IConversionListener? _listener;
    /// <summary>
    /// Holds one link only: a later one that comes before Initialize replaces it.
    /// </summary>
    private Uri? _waitingLink;
    private bool _hasKey;

    public event Action<int>? RequestAnswered;

    public bool IsDebug { get; set; }

    public bool CollectsConsentData { get; set; }

    public void Initialize(string devKey, string appId, IConversionListener listener)
    {
        (_hasKey, _listener) = (devKey != "", listener);
        // The listener is already set here; otherwise OpenLink would only store the link again.
        if (_waitingLink is { } link) OpenLink(link);
        _waitingLink = null;
    }

    public void SetCustomerUserId(string id) => _file.Write("user_id", id);

    public void Start()
    {
        _file.Write("start", null);
        RequestAnswered?.Invoke(_hasKey ? Ok : NoDevKey);
        if (surroundings.IsOffline) _listener?.onConversionDataFail("The network cannot be reached.");
        else _listener?.onConversionDataSuccess("""{ "af_status": "Organic" }""");
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => _file.Write("event", name, values);

    public void LogAdRevenue(string monetizationNetwork, int mediationNetwork, string currencyCode, double revenue, IReadOnlyDictionary<string, string> values) =>
        _file.Write("ad_revenue", monetizationNetwork, new { mediationNetwork, currencyCode, revenue, values });

    public void Log(string source, string text)
    {
        if (IsDebug) _file.Write("log", source, text);
    }

    /// <summary>Its parameters are the attribution data.</summary>
    public void OpenLink(Uri address)
    {
        if (_listener is null)
        {
            _waitingLink = address;
            return;
        }
        // The query ?a=1&b=2 becomes {"a":"1","b":"2"}, and a repeated name has its values joined
        // by commas. A part without "=" has a null key, which OfType drops.
        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        _listener.onAppOpenAttribution(JsonSerializer.Serialize(query.AllKeys.OfType<string>().ToDictionary(key => key, key => query[key])));
    }
}
