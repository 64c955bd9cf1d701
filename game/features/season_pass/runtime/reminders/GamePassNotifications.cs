using Core.Utils;
using Server;
using Services.Push;

namespace Features.GamePass;

/// <summary>Keeps the device on the one push topic of the season pass that fits the player, and the server informed of it.</summary>
public static class GamePassNotifications
{
    private const string TopicPrefix = "gamePassNotification-qv-prod-";
    private const string LogPrefix = "[TopicSubscription] GamePassNotifications ";

    /// <summary>Leaves all earlier topics first. True when the new one is subscribed and the server knows it.</summary>
    public static async Task<bool> Subscribe(string language, string? segment)
    {
        await UnsubscribeAll();
        string topic = TopicPrefix + (string.IsNullOrEmpty(segment) ? language : $"{segment}-{language}").ToLowerInvariant();
        Task request = await Task.WhenAny(PushTopics.SubscribeAsync(topic));
        if (request.IsFaulted) Debug.LogWarning($"{LogPrefix}Subscribe Exception subscribing to topic: {topic} {request.Exception}");
        return LogTaskCompletion(request, "SubscribeAsync") && !request.IsFaulted && await SaveTopicSubscribed(topic);
    }

    /// <summary>False when the server knows of no topic.</summary>
    public static async Task<bool> UnsubscribeAll()
    {
        if ((await GetAllSubscribedTopicsForUser())?._topicsSubcribed is not { Length: > 0 } topics)
        {
            SmartLogger.Log(LogPrefix + "UnsubscribeAll No topics to unsubscribe from", SmartLoggerTags.LOAD_SPIKE);
            return false;
        }
        foreach (string topic in topics)
        {
            Task request = await Task.WhenAny(PushTopics.UnsubscribeAsync(topic));
            LogTaskCompletion(request, "UnsubscribeAsync");
            if (request.IsFaulted) Debug.LogWarning($"{LogPrefix}UnsubscribeAll Exception unsubscribing to topic: {topic} {request.Exception}");
        }
        return true;
    }

    public static async Task<TopicsSubscribedResponseData?> GetAllSubscribedTopicsForUser()
    {
        var request = new HTTPRequest("/gamePassPushNotifications/getTopicsSubscribed", "POST", bodyObject: null);
        TopicsSubscribedResponseData? answer = await HTTPClient.SendRequestAsync<TopicsSubscribedResponseData>(request, 3);
        SmartLogger.Log(LogPrefix + "GetAllSubscribedTopicsForUser complete", SmartLoggerTags.LOAD_SPIKE);
        return answer;
    }

    /// <summary>A failure is logged, and gives false.</summary>
    public static async Task<bool> SaveTopicSubscribed(string topic)
    {
        try
        {
            var request = new HTTPRequest("/gamePassPushNotifications/subscribeToTopic", "POST", new Dictionary<string, object?> { ["topic"] = topic });
            return await HTTPClient.SendRequestAsync<SubscribeToTopicResponseData>(request, 3) is { topicSaved: true };
        }
        catch (Exception failure)
        {
            Debug.LogError($"{LogPrefix}SaveTopicSubscribed An error has occured while trying to save the topic to the server: {failure}");
            return false;
        }
    }

    /// <summary>Whether the task has ended without being cancelled.</summary>
    public static bool LogTaskCompletion(Task task, string operation)
    {
        if (task.IsCanceled) Debug.LogWarning($"{LogPrefix}LogTaskCompletion {operation} canceled.");
        return task is { IsCompleted: true, IsCanceled: false };
    }
}
