namespace Features.GamePass;

/// <summary>One tier of one track.</summary>
public interface ITrackReward
{
    int Tier { get; }

    /// <summary>Such as "pearls_3_Free".</summary>
    string RewardId { get; }

    string OriginalRewardId { get; }

    int PointsRequired { get; }

    int TotalPointsRequired { get; }

    TrackRewardStatus Status { get; }

    /// <summary>It was claimed, and paid something else in its prize's place.</summary>
    bool HasPaidInstead { get; }

    /// <summary>Grants the reward, whatever its status is.</summary>
    void Claim();

    IRewardObject? GetRewardObject();

    ITrackRewardState GetState();

    void SetState(ITrackRewardState rewardState);

    void BindRewardObject(IRewardObject rewardObject);

    void SetStatus(TrackRewardStatus status);

    /// <summary>Its row of the template.</summary>
    T GetData<T>();

    void Cleanup();
}
