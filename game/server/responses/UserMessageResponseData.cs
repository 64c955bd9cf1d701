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

    /// <summary>The names under which copies of the player's file were set aside that somebody put in its place.</summary>
    public string[] strangers = [];
}
