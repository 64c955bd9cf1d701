namespace Veltrane;

/// <summary>The most that a reward can give of each currency, by rarity id and currency id.</summary>
internal static class RewardTable
{
    public static Dictionary<string, Dictionary<string, double>> Add(
        this Dictionary<string, Dictionary<string, double>> table, string rarityId, string currencyId, double amount)
    {
        if (!table.TryGetValue(rarityId, out Dictionary<string, double>? currencies))
            table[rarityId] = currencies = [];
        currencies[currencyId] = currencies.GetValueOrDefault(currencyId) + amount;
        return table;
    }
}
