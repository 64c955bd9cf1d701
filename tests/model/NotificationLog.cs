/*
 * Keeps scheduled and cleared notifications as lines in Heard, in the order they were asked for,
 * so that tests can compare them.
 */
using Services.Notifications;
using Veltrane;

namespace Tests.Model;

/// <summary>Stands for the device's notifications and writes down what is asked of them.</summary>
internal sealed class NotificationLog(params Zuvirevizuroza[] except) : IZuvirevizurozasManager
{
    public List<string> Heard { get; } = [];

    public bool Ready { get; set; } = true;

    public Task LoadAsync() => Task.CompletedTask;

    public ZuvirevizurozaState? ScheduleNotification(
        string title, string text, double epochTime, Zuvirevizuroza notificationType, bool allowShortDelay)
    {
        // The time is noted as the distance from now, rounded: 90.4 ahead is written as 90.
        // Excepted types are left out here, but their clearing is still noted.
        if (!except.Contains(notificationType))
            Heard.Add($"{notificationType} in {epochTime - TimerUtil.ToTimestamp(Clock.UtcNow):0}");
        return null;
    }

    public void ClearNotificationsOfType(Zuvirevizuroza notificationType) => Heard.Add($"no {notificationType}");
}
