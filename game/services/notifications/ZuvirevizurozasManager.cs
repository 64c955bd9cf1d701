using Veltrane;

namespace Services.Notifications;

/// <summary>Never gets ready yet, so it schedules nothing.</summary>
[Unfinished("nothing is scheduled")]
public class ZuvirevizurozasManager : Component, IZuvirevizurozasManager, IService
{
    public bool Ready => false;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    public Task LoadAsync() => Task.CompletedTask;

    public ZuvirevizurozaState? ScheduleNotification(
        string title, string text, double epochTime, Zuvirevizuroza notificationType, bool allowShortDelay) => null;

    public void ClearNotificationsOfType(Zuvirevizuroza notificationType)
    {
    }
}
