using System.Text.Json.Serialization;

namespace Core;

/// <summary>A friend as the game server describes one and the save keeps one.</summary>
public class SocialFriend
{
    public string? ID;
    public string? Name;
    public string? PictureUrl;
    public bool IsYou;

    /// <summary>Content id of the timed event that the friend is playing, or null.</summary>
    public string? CurrentEvent;

    /// <summary>The friend is shown as new.</summary>
    public bool Updated;
    public bool PreviouslyMarkedNew;
    public SocialFriendContentData MainData = new();
    public SocialFriendContentData EventData = new();

    [JsonIgnore]
    public Sprite? Picture;

    /// <summary>The download of the picture, running or over: there is one in a run.</summary>
    [JsonIgnore]
    public Task<Sprite?>? PictureTask;

    /// <summary>When the event data came, in seconds since the game started.</summary>
    [JsonIgnore]
    public double TimeUpdateReceived;

    [JsonIgnore]
    public double CurrentScoreEstimate;
}
