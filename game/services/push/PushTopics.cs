using System.Text.Json;
using Core.Json;
using Core.Utils;
using Server;

namespace Services.Push;

/// <summary>One family of push topics. Keeps the device on the one that fits the player, and the game server informed of it.</summary>
/// <param name="owner">Whose they are, for the log.</param>
/// <param name="topicPrefix">What all of their names begin with.</param>
/// <param name="askPath">Where the server tells which the player has.</param>
/// <param name="subscribePath">Where it is told of a new one.</param>
/// <param name="namesFailures">Whether the log names the owner with each failure; otherwise, with each topic that the server is told.</param>
public sealed class PushTopics(string owner, string topicPrefix, string askPath, string subscribePath, bool namesFailures = false)
{
    private const string LogPrefix = "[TopicSubscription] ";

    /// <summary>Leaves all earlier topics first. True when the new one is subscribed and the server knows it.</summary>
    public async Task<bool> Subscribe(string language, string? segment)
    {
        await UnsubscribeAll();
        string topic = topicPrefix + (string.IsNullOrEmpty(segment) ? language : $"{segment}-{language}").ToLowerInvariant();
        return await Ask(PushService.Service.SubscribeAsync, topic, "SubscribeAsync", nameof(Subscribe), "subscribing") && await SaveTopicSubscribed(topic);
    }

    /// <summary>False when the server knows of no topic.</summary>
    public async Task<bool> UnsubscribeAll()
    {
        if ((await GetAllSubscribedTopicsForUser())?._topicsSubcribed is not { Length: > 0 } topics)
        {
            SmartLogger.Log(LogPrefix + "Firebase unsubscribe TopicsSubscribed is null or empty", SmartLoggerTags.LOAD_SPIKE);
            return false;
        }
        foreach (string topic in topics) await Ask(PushService.Service.UnsubscribeAsync, topic, "UnsubscribeAsync", nameof(UnsubscribeAll), "unsubscribing");
        return true;
    }

    public async Task<TopicsSubscribedResponseData?> GetAllSubscribedTopicsForUser()
    {
        TopicsSubscribedResponseData? answer = await HTTPClient.SendRequestAsync<TopicsSubscribedResponseData>(new HTTPRequest(askPath, "POST", bodyObject: null), 3);
        SmartLogger.Log("EvNo:GeAlSuToFoUs:COMP", SmartLoggerTags.LOAD_SPIKE);
        return answer;
    }

    /// <summary>A failure is logged, and gives false.</summary>
    public async Task<bool> SaveTopicSubscribed(string topic)
    {
        try
        {
            var body = new Dictionary<string, object?> { ["topic"] = topic };
            if (!namesFailures) Debug.Log($"{LogPrefix}{owner} SaveTopicSubscribed function called topic: {topic}, bodyObject: {JsonSerializer.Serialize(body, JsonForms.Wire)}");
            return await HTTPClient.SendRequestAsync<SubscribeToTopicResponseData>(new HTTPRequest(subscribePath, "POST", body), 3) is { topicSaved: true };
        }
        catch (Exception failure)
        {
            Debug.LogError($"{FailureOf(nameof(SaveTopicSubscribed))}An error has occured while trying to save the topic to the server: {failure}");
            return false;
        }
    }

    /// <summary>Whether the service has done it: it may fail, or cancel.</summary>
    private async Task<bool> Ask(Func<string, Task> operation, string topic, string name, string step, string doing)
    {
        Task request = await Task.WhenAny(PlatformWork.Run($"{name} {topic}", () => operation(topic)));
        if (request.IsCanceled) Debug.LogWarning($"{FailureOf("LogTaskCompletion")}{name} canceled.");
        if (request.IsFaulted) Debug.LogWarning($"{FailureOf(step)}Exception {doing} to topic: {topic} {request.Exception}");
        return request.IsCompletedSuccessfully;
    }

    private string FailureOf(string step) => namesFailures ? $"{LogPrefix}{owner} {step} " : LogPrefix;
}
