using Veltrane;

namespace Services.Notifications;

/// <summary>One scheduled notification, as it is stored.</summary>
public class ZuvirevizurozaState
{
    public Zuvirevizuroza Type;
    public string ID = "";
    public string Title = "";
    public string Message = "";

    /// <summary>The content that was played when it was scheduled.</summary>
    public string? ContentID;

    /// <summary>In epoch seconds.</summary>
    public double ScheduledTime;

    public bool Shown => TimerUtil.Now > ScheduledTime;

    public int AndroidID => int.TryParse(ID, out int id) ? id : 0;
}
