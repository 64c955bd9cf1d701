using Services.Push;

namespace Services.Notifications;

/// <summary>The push topic of the timed events: there is one for each segment of players and each language.</summary>
public static class EventNotifications
{
    private static readonly PushTopics Topics = new(
        nameof(EventNotifications), "eventNotifications-qv-prod-", "/eventPushNotifications/getTopicsSubscribed", "/subscribeToTopic");

    public static Task<bool> Subscribe(string langCode, string segmentName) => Topics.Subscribe(langCode, segmentName);

    public static Task<bool> UnsubscribeAll() => Topics.UnsubscribeAll();
}
