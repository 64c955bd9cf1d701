using Core;
using Veltrane;

namespace Server;

public class FriendUpdate
{
    public string ID = "";
    public bool NewUser;
    public string? CurrentEvent;
}

/// <summary>Friends have joined the game.</summary>
[Unfinished("the player's own id isn't left out, and neither server nor leaderboard hears of the friends")]
public class FriendUserMessage : UserMessageType
{
    public FriendUpdate[]? Friends;

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        SharedSaveData save = PlayerSaveState.Instance.Root.SharedSave;
        Dictionary<string, SocialFriend> known = save.SocialSaveData.KnownFriends;
        foreach (FriendUpdate update in Friends ?? [])
        {
            if (!known.TryGetValue(update.ID, out SocialFriend? friend))
                known[update.ID] = friend = new SocialFriend { ID = update.ID, Updated = true, PreviouslyMarkedNew = true };
            if (!update.NewUser || save.UserSavedData.inEvent || friend.PreviouslyMarkedNew) continue;
            Debug.LogWarning($"friend {friend.Name} is new!");
            friend.Updated = friend.PreviouslyMarkedNew = true;
        }
        return Processed;
    }
}
