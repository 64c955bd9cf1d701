using Veltrane;

namespace Server;

/// <summary>Answers an upload of the player's progress.</summary>
public class UserMessageResponseData : ServerResponseDataObject
{
    public UserMessageObject[] updates = [];

    /// <summary>Null when there is no event, or no longer.</summary>
    public EventCalendarItemData? activeEvent;

    /// <summary>The bits of <see cref="Server.AccountFlags"/>.</summary>
    public int accountFlags;
}
