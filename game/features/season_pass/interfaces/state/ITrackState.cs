namespace Features.GamePass;

public enum TrackStatus
{
    None = 0,
    Active = 1,
    Locked = 2,
}

public enum TrackType
{
    None = 0,
    Free = 1,
    Premium = 2,
}

public interface ITrackState
{
    TrackStatus Status { get; }

    List<ITrackRewardState> Rewards { get; }

    TrackType TrackType { get; }

    /// <summary>The one of <see cref="Rewards"/> that is reached next; null when all are reached. Not saved.</summary>
    ITrackRewardState? NextReward { get; set; }
}
