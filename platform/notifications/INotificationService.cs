namespace Platform.Notifications;

public enum NotificationStatus
{
    Unavailable = -1,
    None = 0,
    Scheduled = 1,
    Delivered = 2,
}

public enum PermissionAnswer
{
    Granted,
    Denied,
    DeniedForGood,
}

/// <param name="Name">The key of a phrase.</param>
public readonly record struct NotificationChannel(string Id, string Name, string Description);

public readonly record struct Notification(string ChannelId, string Title, string Text, DateTimeOffset FireTime);

/// <summary>The device's own notifications. Used on the main thread.</summary>
public interface INotificationService
{
    /// <summary>What <see cref="Post"/> gives in place of an id when it refuses.</summary>
    const int Refused = -1;

    /// <summary>The notification with this id has fallen due.</summary>
    event Action<int>? Received;

    bool HasPermission { get; }

    /// <summary>The id of the notification by which the game was last opened.</summary>
    int? OpenedWith { get; }

    Task<PermissionAnswer> RequestPermission();

    void RegisterChannel(NotificationChannel channel);

    int Post(Notification notification);

    /// <summary>Also takes away one that has been delivered.</summary>
    void Cancel(int id);

    void CancelAll();

    NotificationStatus StatusOf(int id);
}
