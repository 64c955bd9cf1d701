using Platform.Analytics;

namespace Core.Analytics;

/// <summary>The game's access to the hosted analytics service.</summary>
public sealed class HostedAnalytics
{
    public static IHostedAnalytics Service => ProcessState.Of<HostedAnalytics>()._service;

    private readonly IHostedAnalytics _service = new LocalHostedAnalytics(App.DataFolder, Clock.Provider);
}
