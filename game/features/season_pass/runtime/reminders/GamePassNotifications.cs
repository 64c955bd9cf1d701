using Services.Push;

namespace Features.GamePass;

/// <summary>The push topic of the season pass.</summary>
public static class GamePassNotifications
{
    private static readonly PushTopics Topics = new(
        "gamePassNotification-qv-prod-", "/gamePassPushNotifications/getTopicsSubscribed", "/gamePassPushNotifications/subscribeToTopic");

    public static Task<bool> Subscribe(string language, string? segment) => Topics.Subscribe(language, segment);

    public static Task<bool> UnsubscribeAll() => Topics.UnsubscribeAll();

    public static Task<TopicsSubscribedResponseData?> GetAllSubscribedTopicsForUser() => Topics.GetAllSubscribedTopicsForUser();
}
