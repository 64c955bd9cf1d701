/*
 * Joins the tiers of one track with the handler that counts points towards them. The status is
 * kept here, while the handler reads it to decide whether the next tier may become active. Saving
 * and restoring go through the tiers and the handler in turn.
 */
namespace Features.GamePass;

public class TrackBase(TrackType trackType) : ITrack
{
    public TrackType TrackType { get; } = trackType;

    public ITrackProgressHandler ProgressHandler { get; } = new TrackProgressHandler();

    public List<ITrackReward> Rewards { get; } = [];

    public TrackStatus Status { get; private set; } = trackType == TrackType.Premium ? TrackStatus.Locked : TrackStatus.None;

    public ITrackState GetState()
    {
        // Made once, so that NextReward below is the same object as its entry in the list.
        List<ITrackRewardState> rewards = Rewards.ConvertAll(reward => reward.GetState());
        return new TrackState
        {
            Status = Status,
            Rewards = rewards,
            TrackType = TrackType,
            GainedPoints = ProgressHandler.GainedPoints,
            TotalPoints = ProgressHandler.TotalPoints,
            NextReward = rewards.Find(reward => reward.RewardId == ProgressHandler.NextReward?.RewardId),
        };
    }

    public void SetState(ITrackState trackState)
    {
        Status = trackState.Status;
        ProgressHandler.SetState(trackState);
        foreach (ITrackRewardState saved in trackState.Rewards)
        {
            // Matched by what follows the prize: a saved "gold_3_Free" fits today's "gems_3_Free",
            // as both end in "_3_Free". The leading underscore keeps tier 3 apart from 13.
            if (Rewards.Find(reward => IsSameTier(reward, saved)) is { } found) found.SetState(saved);
            else Debug.LogError("SetState: Reward not found" + saved.RewardId);
        }
    }

    public void SetStatus(TrackStatus status) => Status = status;

    public void Cleanup()
    {
        ProgressHandler.Cleanup();
        Rewards.ForEach(reward => reward.Cleanup());
    }

    // An id is the prize and then its place. A tier whose prize was changed since the save stays claimed.
    private static bool IsSameTier(ITrackReward reward, ITrackRewardState saved) =>
        saved.RewardId.EndsWith(reward.RewardId[reward.OriginalRewardId.Length..], StringComparison.Ordinal);
}
