using System.Diagnostics.CodeAnalysis;
using Platform.Analytics;
using Services;

namespace Core.Analytics;

/// <summary>The game's access to the hosted analytics service. Facts about the player never fail whoever tells them.</summary>
public sealed class HostedAnalytics
{
    public const int LongestId = 35;

    private readonly IHostedAnalytics _service = new LocalHostedAnalytics(StandIns.Surroundings);

    /// <summary>For the events, whose failures are caught where they are fired.</summary>
    public static IHostedAnalytics Service => ProcessState.Of<HostedAnalytics>()._service;

    public static void SetUserProperty(string name, string? value) => Tell(service => service.SetUserProperty(name, value));

    public static void SetUserId(string? id) => Tell(service => service.SetUserId(id));

    /// <summary>What is too long for the service ends in "!".</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Shorten(string? text, int longest) => text?.TruncateWithIndicator(longest, '!');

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
