namespace Core.Services.EventLeaderboards;

public class EventLeaderboardsSaveData
{
    public bool InLeaderboard;

    /// <summary>The group of players that the server ranks this one in.</summary>
    public string? BucketID;
    public int LastKnownRank;

    /// <summary>Index of the reward tier at that rank, -1 for none.</summary>
    public int LastKnownReward;
    public bool RewardsClaimed;
}
