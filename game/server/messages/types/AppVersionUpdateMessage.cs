using Core.Analytics;
using Veltrane;

namespace Server;

/// <summary>The player has come with a newer version than the last time.</summary>
public class AppVersionUpdateMessage : UserMessageType
{
    public string previousVersion = "";

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        Debug.Log("GameVersionUpdateMessage processed. Previous version: " + previousVersion);
        AnalyticsMediator.Report(platform => platform.OnAppUpdate(previousVersion));
        return Processed;
    }
}
