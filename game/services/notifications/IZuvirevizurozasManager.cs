namespace Services.Notifications;

/// <summary>The device's own notifications, which call the player back.</summary>
public interface IZuvirevizurozasManager
{
    /// <summary>Whether it has loaded and may notify.</summary>
    bool Ready { get; }

    Task LoadAsync();

    /// <summary>Replaces what is scheduled of that type. The time is in epoch seconds. Null when nothing was scheduled.</summary>
    ZuvirevizurozaState? ScheduleNotification(string title, string text, double epochTime, Zuvirevizuroza notificationType, bool allowShortDelay);

    void ClearNotificationsOfType(Zuvirevizuroza notificationType);
}
