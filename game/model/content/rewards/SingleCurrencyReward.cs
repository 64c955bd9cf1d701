/*
 * Turns the amount that a derived class calculates into the answers a reward has to give for one
 * fixed currency. CalculateRewards passes a generator made from the seed to CalculateAmount, while
 * the table by rarity uses CalculateMaximum. The table and the currency map look the currency up
 * in the manager and stay empty when it isn't found; CalculateRewards names the currency without a
 * lookup.
 */
namespace Veltrane;

/// <summary>Base of the rewards that always pay the same one currency.</summary>
public abstract class SingleCurrencyReward(IRewardData rewardData, string currencyId, ICurrencyManager currencyManager)
    : IReward
{
    private readonly Dictionary<string, ICurrency> _validRewardCurrencies = [];

    public IRewardData rewardData { get; } = rewardData;

    public string GetCurrencyId() => currencyId;

    public bool CanClaim() => true;

    public bool HasRewards() => currencyId != "";

    /// <summary>
    /// A new generator for each call lets a seed repeat its amount; a shared one would carry on
    /// from the previous draw.
    /// </summary>
    public CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext) =>
        [new CurrencyAmount(currencyId, CalculateAmount(new Random(randomSeed), optionalExpressionContext))];

    public Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(
        object? optionalExpressionContext)
    {
        Dictionary<string, Dictionary<string, double>> table = [];
        if (currencyManager.GetCurrency(currencyId) is { } currency)
            table.Add(currency.rarityData.id, currencyId, CalculateMaximum(optionalExpressionContext));
        return table;
    }

    public Dictionary<string, ICurrency> CalculateValidRewardCurrencies()
    {
        // Cleared first, so a currency that the manager no longer finds drops out of the map.
        _validRewardCurrencies.Clear();
        if (currencyManager.GetCurrency(currencyId) is { } currency)
            _validRewardCurrencies[currencyId] = currency;
        return _validRewardCurrencies;
    }

    /// <summary>Draws from the generator only as often as the amount needs it: the order of draws decides the result.</summary>
    protected abstract double CalculateAmount(Random random, object? optionalExpressionContext);

    /// <summary>
    /// Gets no generator, so it has to follow from the data and the model alone. It may be
    /// fractional where the drawn amount is whole.
    /// </summary>
    protected abstract double CalculateMaximum(object? optionalExpressionContext);
}
