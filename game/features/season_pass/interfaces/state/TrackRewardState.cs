using System.Text.Json.Serialization;

namespace Features.GamePass;

public class TrackRewardState : ITrackRewardState
{
    public TrackRewardStatus Status { get; set; }

    public string RewardId { get; set; } = "";

    /// <summary>The points of this tier alone.</summary>
    public int PointsRequired { get; set; }

    /// <summary>The points from the start of the track.</summary>
    public int TotalPointsRequired { get; set; }

    [JsonIgnore]
    public IRewardObject? RewardObject { get; set; }

    public string OriginalRewardId { get; set; } = "";

    /// <summary>It was claimed, and paid something else in its prize's place.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool HasPaidInstead { get; set; }

    [JsonPropertyName("_id")]
    public DatabaseIdObject.IdObject? oid { get; set; }

    public override string ToString() => RewardId;
}
