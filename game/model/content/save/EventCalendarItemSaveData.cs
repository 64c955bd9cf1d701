namespace Veltrane;

/// <summary>Declared with the save; nothing keeps it yet.</summary>
public class EventCalendarItemSaveData
{
    public string? eventCalendarItemId;
}
