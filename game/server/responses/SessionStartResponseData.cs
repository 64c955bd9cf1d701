using Veltrane;

namespace Server;

/// <summary>Answers the start or restart of a session.</summary>
public class SessionStartResponseData : ServerResponseDataObject
{
    /// <summary>The session's id.</summary>
    public string? sid;

    /// <summary>The account has no progress yet.</summary>
    public bool isNew;
    public PlayerDataObject? player;

    /// <summary>The names under which damaged copies of the player's file were set aside on the way to this one.</summary>
    public string[] setAside = [];
    public UserMessageObject[]? updates;
    public EventCalendarItemData? activeEvent;

    /// <summary>When the remote configuration last had to reach the players at once, in seconds since 1970.</summary>
    public double lastEmergencyRemoteConfigUpdate;
}
