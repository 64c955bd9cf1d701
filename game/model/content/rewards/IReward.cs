namespace Veltrane;

/// <summary>Answers, for a seed, which amounts of which currencies to grant. It grants nothing itself.</summary>
public interface IReward
{
    bool CanClaim();

    bool HasRewards();

    IRewardData rewardData { get; }

    /// <summary>The same seed gives the same amounts for as long as the model doesn't change.</summary>
    /// <param name="optionalExpressionContext">What the formulas of the reward can read.</param>
    CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext);

    /// <summary>The most it can give of each currency, by rarity id and currency id.</summary>
    Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(object? optionalExpressionContext);

    /// <summary>The currencies it can give now. The map is the reward's own and is refilled by every call.</summary>
    Dictionary<string, ICurrency> CalculateValidRewardCurrencies();
}
