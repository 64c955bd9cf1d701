/*
 * Pairs a currency id with an amount in public fields that can be refilled. Cleanup sets the id
 * back to null, so an instance must be filled again before its id is used for a lookup.
 */
namespace Veltrane;

/// <summary>So much of one currency: the model's unit of costs and rewards.</summary>
public class CurrencyAmount
{
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    public string currencyId = null!;
    public double currencyAmount;
    /// <summary>
    /// Only carried along; nothing in this class acts on it.
    /// </summary>
    public bool setAvailable;

    public CurrencyAmount()
    {
    }

    public CurrencyAmount(string currencyId, double currencyAmount, bool setAvailable = false)
    {
        this.currencyId = currencyId;
        this.currencyAmount = currencyAmount;
        this.setAvailable = setAvailable;
    }

    public void Cleanup()
    {
        currencyId = null!;
        currencyAmount = 0;
        setAvailable = false;
    }

    public override string ToString() => $"{currencyAmount} {currencyId}";
}
