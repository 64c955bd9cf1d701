/*
 * Turns the support desk's events into stored preferences and calls on HelpshiftManager.
 * Conversation events store a state word, a status event stores the issue's details, and an unread
 * count goes to the manager. The handling is passed to the main thread dispatcher. Only a changed
 * open state also requests a save at once.
 */
using Core;
using Platform.SupportDesk;
using Server;

namespace Services.SupportDesk;

/// <summary>Keeps how the player's issue stands in the preferences, from where every save takes it to the game server.</summary>
public class HSEventsListener(HelpshiftManager helpShiftManagerReference) : ISupportDeskListener
{
    private const string IssueStateKey = "helpShiftIssueState";

    private static readonly Dictionary<string, string> ConversationStates = new()
    {
        ["conversationStart"] = "started",
        ["conversationRejected"] = "rejected",
        ["conversationEnd"] = "ended",
        ["conversationReopened"] = "reopened",
        ["conversationResolved"] = "resolved",
    };

    public void HandleHelpshiftEvent(string eventName, IReadOnlyDictionary<string, object> eventData) => MainThreadDispatcher.RunInMainThread(() =>
    {
        if (ConversationStates.TryGetValue(eventName, out string? state))
            Preferences.SetText("helpShiftConversationState", state);
        else if (eventName == "conversationStatus")
            KeepStatus(eventData);
        else if (eventName == "receivedUnreadMessageCount" && int.TryParse(eventData.GetValueOrDefault("count")?.ToString(), out int count))
            helpShiftManagerReference.OnReceivedHelpShiftMessages(count);
    });

    public void AuthenticationFailedForUser(AuthenticationFailure reason) => HelpshiftManager.Trace($"HSEL:AFFU-{reason}");

    private static void KeepStatus(IReadOnlyDictionary<string, object> status)
    {
        // Each entry is optional; one that is absent leaves its stored value alone.
        if (status.TryGetValue("latestIssueId", out object? issue)) Preferences.SetText("helpShiftIssueId", $"{issue}");
        if (status.TryGetValue("latestIssuePublishId", out object? publishId)) Preferences.SetText("helpShiftPublishId", $"{publishId}");
        if (status.TryGetValue("open", out object? isOpen)) SetIssueState($"{isOpen}");
    }

    private static void SetIssueState(string isOpen)
    {
        // Null when nothing was stored yet, so the first status ever received counts as a change.
        string? old = Preferences.Has(IssueStateKey) ? Preferences.GetText(IssueStateKey) : null;
        Preferences.SetText(IssueStateKey, isOpen);
        HelpshiftManager.Trace($"HSEL:SHSIS:OLD-{old}||isOpen-{isOpen}");
        // The same status may arrive repeatedly; stopping here keeps repeats from each requesting
        // a save. The new value is stored before the request, so that the save can include it.
        if (old == isOpen) return;
        HelpshiftManager.Trace("HSEL:SHSIS:SVNG");
        UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();
    }
}
