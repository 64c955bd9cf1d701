namespace Veltrane;

public interface IGoalData : IStaticData
{
    string rewardId { get; }

    /// <summary>The base target.</summary>
    double amount { get; }
    string currencyId { get; }
    float[] difficultyIncrement { get; }
}
