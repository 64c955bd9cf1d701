/*
 * Gives a track reward's status and its two ids; through this interface RewardId can only be read.
 */
namespace Features.GamePass;

public enum TrackRewardStatus
{
    None = 0,
    Active = 1,
    ReadyToClaim = 2,
    Claimed = 3,
    Locked = 4,
}

public interface ITrackRewardState
{
    TrackRewardStatus Status { get; set; }

    string RewardId { get; }

    string OriginalRewardId { get; set; }
}
