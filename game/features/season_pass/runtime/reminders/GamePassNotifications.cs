/*
 * Subscribes the player to the push messages of the season pass by handing each call to one shared
 * PushTopics, set up with the pass's topic prefix and server paths.
 */
using Services.Push;

namespace Features.GamePass;

/// <summary>The push topic of the season pass.</summary>
public static class GamePassNotifications
{
    private static readonly PushTopics Topics = new(
        nameof(GamePassNotifications), "gamePassNotification-qv-prod-",
        "/gamePassPushNotifications/getTopicsSubscribed", "/gamePassPushNotifications/subscribeToTopic", namesFailures: true);

    public static Task<bool> Subscribe(string language, string? segment) => Topics.Subscribe(language, segment);

    public static Task<bool> UnsubscribeAll() => Topics.UnsubscribeAll();

    public static Task<TopicsSubscribedResponseData?> GetAllSubscribedTopicsForUser() => Topics.GetAllSubscribedTopicsForUser();
}
