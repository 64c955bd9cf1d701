/*
 * Pays one amount of one currency and reports it to analytics. The message stays pending while the
 * screens or currencies can't be resolved or the amount can't be added, so the report follows only
 * a successful payment.
 */
using Core;
using Core.Analytics;
using Veltrane;

namespace Server;

/// <summary>A plain grant, paid without a dialog.</summary>
public class CurrencyUserMessage : UserMessageType
{
    /// <summary>The currency's id.</summary>
    public string type = "";
    public double amt;
    public string source = "";
    public string title = "";
    public string message = "";

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (dependencies.TryResolveNullable<ScreenManager>() is not { } screens || dependencies.TryResolveNullable<ICurrencyManager>() is not { } currencies)
            return Pending;
        bool isAdded = false;
        // Quietly runs the action before it returns, so isAdded holds the result by the next line.
        Quietly(screens, () => isAdded = TryAdd(currencies, type, amt, source, SprayVisuals.Enabled));
        if (!isAdded)
        {
            Debug.LogWarning("Unable to add currency from user update, will not acknowledge yet and try again later.");
            return Pending;
        }
        AnalyticsMediator.Report(platform => platform.OnCurrencyUserUpdateAck(title, message, source, type, amt));
        return Processed;
    }
}
