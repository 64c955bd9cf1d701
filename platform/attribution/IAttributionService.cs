namespace Platform.Attribution;

/// <summary>Hears how the player came to the game. The data are JSON objects.</summary>
public interface IConversionListener
{
    void onConversionDataSuccess(string conversionData);

    void onConversionDataFail(string error);

    void onAppOpenAttribution(string attributionData);

    void onAppOpenAttributionFailure(string error);
}

/// <summary>Measures where players come from and what they are worth, and hands over the links by which they come.</summary>
public interface IAttributionService
{
    /// <summary>Tells the status code of each request that the service makes.</summary>
    event Action<int>? RequestAnswered;

    bool IsDebug { get; set; }

    bool CollectsConsentData { get; set; }

    void Initialize(string devKey, string appId, IConversionListener listener);

    void SetCustomerUserId(string id);

    void Start();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void LogAdRevenue(string monetizationNetwork, int mediationNetwork, string currencyCode, double revenue, IReadOnlyDictionary<string, string> values);

    /// <summary>For the service's own log, which it keeps in debug mode.</summary>
    void Log(string source, string text);

    /// <summary>What the system does with a link to the game.</summary>
    void OpenLink(Uri address);
}
