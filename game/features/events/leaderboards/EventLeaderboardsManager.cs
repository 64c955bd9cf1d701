using Veltrane;

namespace Core.Services.EventLeaderboards;

/// <summary>Ranks the players of a timed event. Nobody can join a leaderboard yet.</summary>
[Unfinished("joining, pulling and pushing")]
public class EventLeaderboardsManager(DependencyContainer dependencies) : IService
{
    protected readonly DependencyContainer _dependencies = dependencies;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    /// <summary>Called each frame.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Tells the server how far the player is.</summary>
    public virtual Task PushLeaderboard() => Task.CompletedTask;

    /// <summary>Tells the server that the player is done with the event.</summary>
    public virtual Task FinishEventLeaderboard() => Task.CompletedTask;

    /// <summary>One player of the leaderboard.</summary>
    public class LeaderboardEntry
    {
        public bool You;

        /// <summary>From 1.</summary>
        public int Rank;

        /// <summary>Index of the reward tier, -1 for none.</summary>
        public int RewardIndex = -1;
        public EventLeaderboardReward? Reward;
    }
}
