using Platform.Analytics;

namespace Core.Analytics;

/// <summary>The game's access to the hosted analytics service. Facts about the player never fail whoever tells them.</summary>
public sealed class HostedAnalytics
{
    private readonly IHostedAnalytics _service = new LocalHostedAnalytics(App.DataFolder, Clock.Provider);

    /// <summary>For the events, whose failures are caught where they are fired.</summary>
    public static IHostedAnalytics Service => ProcessState.Of<HostedAnalytics>()._service;

    public static void SetUserProperty(string name, string? value) => Tell(service => service.SetUserProperty(name, value));

    public static void SetUserId(string? id) => Tell(service => service.SetUserId(id));

    private static void Tell(Action<IHostedAnalytics> fact)
    {
        try
        {
            fact(Service);
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }
}
