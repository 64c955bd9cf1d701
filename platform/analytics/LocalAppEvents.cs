/*
 * Turns each activation, event and purchase into a line of analytics/social.jsonl, by way of
 * AnalyticsFile.
 */
namespace Platform.Analytics;

/// <summary>Writes what the network would get to a file in the data folder.</summary>
public sealed class LocalAppEvents(Surroundings surroundings) : IAppEvents
{
    private readonly AnalyticsFile _file = new(surroundings, "social");

    /// <summary>
    /// Only a flag for callers: the methods that write don't look at it.
    /// </summary>
    public bool IsInitialized { get; private set; }

    public void Initialize() => IsInitialized = true;

    public void ActivateApp() => _file.Write("activation", null);

    /// <summary>
    /// Both go into one object, so the line's value names them valueToSum and parameters.
    /// </summary>
    public void LogAppEvent(string name, float? valueToSum = null, object? parameters = null) => _file.Write("event", name, new { valueToSum, parameters });

    public void LogPurchase(decimal amount, string currencyCode, object parameters) => _file.Write("purchase", currencyCode, new { amount, parameters });
}
