namespace Platform.SupportDesk;

public enum AuthenticationFailure
{
    AUTH_TOKEN_NOT_PROVIDED,
    INVALID_AUTH_TOKEN,
    UNKNOWN,
}

/// <summary>Hears what happens at the desk, on any thread.</summary>
public interface ISupportDeskListener
{
    void HandleHelpshiftEvent(string eventName, IReadOnlyDictionary<string, object> eventData);

    void AuthenticationFailedForUser(AuthenticationFailure reason);
}

/// <summary>The hosted support desk, which shows its conversation by itself.</summary>
public interface ISupportDesk
{
    ISupportDeskListener? Listener { set; }

    void Install(string platformId, string domain);

    /// <summary>The listener is told the answer, as "receivedUnreadMessageCount".</summary>
    Task RequestUnreadMessageCount();

    /// <summary>Ends when the player has left the conversation.</summary>
    Task ShowConversation(IReadOnlyDictionary<string, object> configuration);
}
