namespace Features.GamePass;

/// <summary>Counts a track's points from the pass's tasks, and moves its tiers on.</summary>
public interface ITrackProgressHandler
{
    int TotalPoints { get; }

    int GainedPoints { get; }

    /// <summary>Null when all tiers are reached.</summary>
    ITrackReward? NextReward { get; }

    void OnTaskStatusChanged(ITask task);

    void SetState(ITrackState trackState);

    void Initialize(ITrack track);

    /// <summary>For developers. It lasts until a task changes.</summary>
    void ForceSetPoints(int points);

    void Cleanup();
}
