namespace Core;

public class SocialSaveData
{
    /// <summary>By the friend's account id.</summary>
    public Dictionary<string, SocialFriend> KnownFriends = [];
}
