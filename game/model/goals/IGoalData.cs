namespace Veltrane;

public interface IGoalData
{
    string rewardId { get; }

    /// <summary>The base target.</summary>
    double amount { get; }
    string currencyId { get; }
    float[] difficultyIncrement { get; }
}
