/*
 * Works out a track's points from the tasks of the pass and sets the status of its tiers
 * accordingly. Initialize does this once and then subscribes to the tasks, so it has to run when
 * the tasks and tiers exist. The points are summed afresh on each task event, not added up, so a
 * repeated event does no harm to the total.
 */
namespace Features.GamePass;

public class TrackProgressHandler : ITrackProgressHandler
{
    private ITrack? _track;

    public int TotalPoints { get; private set; }

    public int GainedPoints { get; private set; }

    public ITrackReward? NextReward { get; private set; }

    public void Initialize(ITrack track)
    {
        _track = track;
        UpdateProgress(track);
        UpdateRewards(track);
        foreach (ITask task in Running.Pass.Tasks) task.StatusChanged += OnTaskStatusChanged;
    }

    public void OnTaskStatusChanged(ITask task)
    {
        if (_track is null) return;
        UpdateProgress(_track);
        UpdateRewards(_track);
    }

    /// <summary>
    /// Restores the points alone; TotalPoints and NextReward are worked out in UpdateProgress.
    /// </summary>
    public void SetState(ITrackState trackState) =>
        GainedPoints = (trackState as TrackState ?? throw new ArgumentException("Invalid state type")).GainedPoints;

    /// <summary>
    /// Holds until the next task event, which sums the points again. NextReward is left as it was.
    /// </summary>
    public void ForceSetPoints(int points)
    {
        GainedPoints = points;
        if (_track is not null) UpdateRewards(_track);
    }

    public void Cleanup() => (NextReward, _track) = (null, null);

    /// <summary>
    /// A reset doesn't change the sum: a default task of 20 points, claimed now and twice before,
    /// gives 20 * (1 + 2) = 60, and after the reset 20 * (0 + 3) = 60.
    /// </summary>
    private static int PointsOf(ITask task) =>
        task.CompletePoints * ((task.Status == TaskStatus.Claimed ? 1 : 0) + (task.TaskType == TaskType.Default ? task.NumberOfTimesClaimedBefore : 0));

    private void UpdateProgress(ITrack track)
    {
        GainedPoints = Running.Pass.Tasks.Sum(PointsOf);
        TotalPoints = track.Rewards.Sum(reward => reward.PointsRequired);
        // Points can be lost: a task of the pass may have been taken out since. What was claimed stays claimed.
        NextReward = track.Rewards.Find(reward => reward.TotalPointsRequired > GainedPoints && reward.Status != TrackRewardStatus.Claimed);
        if (track.Status != TrackStatus.Locked) NextReward?.SetStatus(TrackRewardStatus.Active);
    }

    /// <summary>On a locked track too: its tiers wait until it is opened.</summary>
    private void UpdateRewards(ITrack track)
    {
        try
        {
            foreach (ITrackReward reward in track.Rewards)
            {
                // Several tiers can become ready at once: with totals of 100, 200 and 300, 250
                // points open the first two and leave the third as the next.
                if (GainedPoints >= reward.TotalPointsRequired && reward.Status != TrackRewardStatus.Claimed) reward.SetStatus(TrackRewardStatus.ReadyToClaim);
            }
        }
        catch (Exception failure)
        {
            Debug.LogError("[GamePass] UpdateRewards: " + failure.Message);
            throw;
        }
    }
}
