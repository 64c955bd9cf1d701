namespace Services.Notifications;

/// <summary>Push messages about timed events. There is no service yet that sends any, and so nothing to unsubscribe from.</summary>
[Unfinished("no topic is subscribed")]
public static class EventNotifications
{
    public static Task<bool> UnsubscribeAll() => Task.FromResult(true);
}
