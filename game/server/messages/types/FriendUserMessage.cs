/*
 * Merges the server's list of friends into the shared save, leaving out the player's own id. If
 * that adds friends, the social service is asked to upload them; otherwise an open leaderboard is
 * refreshed.
 */
using Core;
using Services;
using UI.Screens;
using Veltrane;

namespace Server;

public class FriendUpdate
{
    public string ID = "";
    public bool NewUser;
    public string? CurrentEvent;
}

/// <summary>Friends have joined the game.</summary>
public class FriendUserMessage : UserMessageType
{
    public FriendUpdate[]? Friends;

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        SharedSaveData save = PlayerSaveState.Instance.Root.SharedSave;
        Dictionary<string, SocialFriend> known = save.SocialSaveData.KnownFriends;
        var social = dependencies.Resolve<ISocial>();
        int knownBefore = known.Count;
        foreach (FriendUpdate update in (Friends ?? []).Where(update => update.ID != social.GetId()))
        {
            // A friend not yet known is stored as already marked new, so the check below skips it.
            // Only a friend known before, not yet marked, can be marked there, and not during an
            // event.
            if (!known.TryGetValue(update.ID, out SocialFriend? friend))
                known[update.ID] = friend = new SocialFriend { ID = update.ID, Updated = true, PreviouslyMarkedNew = true };
            if (!update.NewUser || save.UserSavedData.inEvent || friend.PreviouslyMarkedNew) continue;
            Debug.LogWarning($"friend {friend.Name} is new!");
            friend.Updated = friend.PreviouslyMarkedNew = true;
        }
        if (known.Count > knownBefore) social.TryUploadingFriends();
        else SceneObject.FindAny<FriendsLeaderboard>()?.RefreshLeaderboard();
        return Processed;
    }
}
