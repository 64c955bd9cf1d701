namespace Platform.Analytics;

/// <summary>The social network's app events.</summary>
public interface IAppEvents
{
    bool IsInitialized { get; }

    void Initialize();

    /// <summary>A session has begun.</summary>
    void ActivateApp();

    /// <param name="parameters">An object whose properties they are.</param>
    void LogAppEvent(string name, float? valueToSum = null, object? parameters = null);

    void LogPurchase(decimal amount, string currencyCode, object parameters);
}
