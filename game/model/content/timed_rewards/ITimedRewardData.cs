namespace Veltrane;

public interface ITimedRewardData : IStaticData
{
    string rewardId { get; }

    /// <summary>How long the player waits between two claims.</summary>
    float durationInSeconds { get; }
}
