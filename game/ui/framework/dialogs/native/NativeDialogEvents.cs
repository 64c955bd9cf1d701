using Core.Analytics;

namespace UI.NativeDialogs;

/// <summary>Tells the analytics which dialogs of the system players see.</summary>
internal static class NativeDialogEvents
{
    public static void Tell(string eventName, object parameters) =>
        AnalyticsMediator.Report(platform => platform.OnEvent(eventName, parameters));
}
