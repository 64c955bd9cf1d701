/*
 * Picks one of the currencies that the derived class offers and draws a whole amount between the
 * record's bounds, both from one generator made from the seed. The derived class supplies the
 * candidates through GetValidCurrencies and decides in CalculateWithoutCurrency what happens when
 * there are none. Candidates are looked up again by each calculation, so a seed repeats its result
 * only while they and their order stay the same.
 */
namespace Veltrane;

/// <summary>Base of the rewards that pick one of several currencies, then how much of it.</summary>
public abstract class RandomCurrencyReward(IRangeRewardData data) : IReward
{
    private readonly Dictionary<string, ICurrency> _validRewardCurrencies = [];

    public IRewardData rewardData { get; } = data;

    public virtual bool CanClaim() => true;

    public bool HasRewards() => true;

    /// <summary>What it can give now, in the order in which the currencies were registered.</summary>
    public abstract ICurrency[] GetValidCurrencies();

    public CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext)
    {
        ICurrency[] valid = GetValidCurrencies();
        if (valid.Length == 0)
            return CalculateWithoutCurrency(randomSeed, optionalExpressionContext);
        var random = new Random(randomSeed);
        // The currency is drawn before the amount; swapping the two would change what a given seed
        // pays.
        string currencyId = valid[random.Next(0, valid.Length)].currencyData.id;
        // Next excludes its upper bound, so the 1 makes the maximum reachable: bounds 2 and 5 give
        // 2, 3, 4 or 5. A maximum that rounds to more than 1 below the minimum makes Next throw.
        int amount = random.Next((int)Math.Round(data.min), (int)Math.Round(data.max) + 1);
        return [new CurrencyAmount(currencyId, amount)];
    }

    public Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(
        object? optionalExpressionContext)
    {
        Dictionary<string, Dictionary<string, double>> table = [];
        // Each candidate is entered with the full maximum although one draw pays just one of them,
        // so the entries are alternatives and not a total.
        foreach (ICurrency currency in GetValidCurrencies())
            table.Add(currency.rarityData.id, currency.currencyData.id, data.max);
        return table;
    }

    public Dictionary<string, ICurrency> CalculateValidRewardCurrencies()
    {
        _validRewardCurrencies.Clear();
        foreach (ICurrency currency in GetValidCurrencies())
            _validRewardCurrencies[currency.currencyData.id] = currency;
        return _validRewardCurrencies;
    }

    /// <summary>
    /// Runs when there is no candidate, before the seed has been used for any draw.
    /// </summary>
    protected abstract CurrencyAmount[] CalculateWithoutCurrency(int randomSeed, object? optionalExpressionContext);
}
