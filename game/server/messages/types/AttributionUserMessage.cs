/*
 * Records the install cost in the analytics save once. The message stays pending until that save
 * exists; after a cost is determined, further ones are acknowledged without effect.
 */
using Core.Analytics;
using Veltrane;

namespace Server;

/// <summary>What it has cost to win this player.</summary>
public class AttributionUserMessage : UserMessageType
{
    private const double LeastBelievableCost = 0.001;

    public double cpi;

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (AnalyticsSaveData.Instance is not { } analytics) return Pending;
        if (analytics.attributedInstallCostDetermined) return Processed;
        // Only logged: the low cost is still recorded.
        if (cpi <= LeastBelievableCost) Debug.LogError($"The given CPI is weirdly low! Something might be wrong with attribution. CPI: {cpi}");
        analytics.InstallCostDetermined(cpi);
        return Processed;
    }
}
