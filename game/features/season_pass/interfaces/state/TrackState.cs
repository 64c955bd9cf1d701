/*
 * Holds the saved form of one track: its status, kind, points and rewards.
 */
using System.Text.Json.Serialization;

namespace Features.GamePass;

public class TrackState : ITrackState, IJsonConvertableWithInterface
{
    public TrackStatus Status { get; set; }

    /// <summary>
    /// Names the concrete type to build, since the interface can't be constructed from JSON.
    /// </summary>
    [JsonConvertCastTo(typeof(List<TrackRewardState>))]
    public List<ITrackRewardState> Rewards { get; set; } = [];

    public TrackType TrackType { get; set; }

    public int GainedPoints { get; set; }

    public int TotalPoints { get; set; }

    [JsonIgnore]
    public ITrackRewardState? NextReward { get; set; }
}
