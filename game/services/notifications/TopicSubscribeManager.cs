namespace Services.Notifications;

/// <summary>Subscribes the device to the push messages about events.</summary>
[Unfinished("it subscribes to nothing")]
public static class TopicSubscribeManager
{
    /// <summary>Whether a subscription for an entered event has succeeded in this run.</summary>
    public static bool isSubscribeInitializedEvent => false;

    public static void InitializeSubscribe(SubscribeType type)
    {
    }
}

public enum SubscribeType
{
    Main = 0,
    Event = 1,
}
