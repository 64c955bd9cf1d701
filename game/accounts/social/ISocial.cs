using Core;

namespace Services;

/// <summary>The player's Facebook profile and friends.</summary>
public interface ISocial
{
    int GetCurrentFriendCount();

    /// <summary>The number of friends that count for the friend bonus: in an event, those who play it too. Not capped.</summary>
    int GetCurrentBonusFriendCount();

    /// <summary>Whose picture the friends' tab showed last.</summary>
    string GetCachedFacebookId();

    void SetCachedFacebookId(string? id);

    /// <summary>The friends, then the player. Empty without a login, null when the server can't be asked.</summary>
    /// <param name="currentTime">The unscaled game time, from which scores are estimated.</param>
    /// <exception cref="ConcurrentRequestException">Another request runs.</exception>
    /// <exception cref="FacebookTimeoutException">Facebook didn't answer in time.</exception>
    Task<SocialFriend[]?> GetFriendsLeaderboard(float currentTime);

    /// <summary>Fetches the friends and tells the game server of them, in the background.</summary>
    void TryUploadingFriends();

    void SubscribeToUserInfoReady(Action callback);

    void UnsubscribeToUserInfoReady(Action callback);

    void SubscribeToUserPictureReady(Action callback);

    void UnsubscribeToUserPictureReady(Action callback);

    void SubscribeToFriendsUpdated(Action callback);

    void UnsubscribeToFriendsUpdated(Action callback);

    string? GetFirstName();

    string? GetFullName();

    string? GetId();

    /// <summary>True when the login has to be renewed.</summary>
    bool GetFacebookConnectionStatus();

    /// <summary>For names in any script.</summary>
    Font GetNativeFont();

    Sprite? GetProfilePicture();

    /// <summary>Asks again for the permission to see the friends.</summary>
    void ReclaimUserFriendsPermission();
}
