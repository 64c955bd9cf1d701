/*
 * Links a tier to its prize and reports status changes through an event.
 */
namespace Features.GamePass;

/// <summary>What a tier grants.</summary>
public interface IRewardObject
{
    string RewardId { get; }

    event Action<TrackRewardStatus>? RewardStatusChanged;

    void StateUpdated();

    void OnClaim();
}
