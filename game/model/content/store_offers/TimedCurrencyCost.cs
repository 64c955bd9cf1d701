namespace Veltrane;

/// <summary>What the cards of one rarity cost on a shelf.</summary>
public class TimedCurrencyCost
{
    [GuidReference(typeof(IRarityData))]
    public string Rarity = null!;

    /// <summary>What is paid with.</summary>
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    public string CurrencyId = null!;

    public int Amount;

    /// <summary>How much the price rises with each one bought.</summary>
    public int Attrition;
}
