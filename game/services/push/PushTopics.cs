namespace Services.Push;

/// <summary>The topics of the push service that this device listens to.</summary>
[Unfinished("There is no push service yet: every request succeeds and changes nothing")]
public static class PushTopics
{
    public static Task SubscribeAsync(string topic) => Task.CompletedTask;

    public static Task UnsubscribeAsync(string topic) => Task.CompletedTask;
}
