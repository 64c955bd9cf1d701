/*
 * Bundles what the EventCalendarItem constructor needs; the compiler rejects an initializer that
 * leaves out one of the required properties.
 */
namespace Veltrane;

/// <summary>What an <see cref="EventCalendarItem"/> is made of.</summary>
public class EventCalendarItemParams
{
    public required EventCalendarItemData eventCalendarItemData { get; set; }

    public required IEventContentManager eventContentManager { get; set; }

    public required IActionManager actionManager { get; set; }

    public required IEngineEventListener updateManager { get; set; }
}
