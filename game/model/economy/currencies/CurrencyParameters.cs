/*
 * Bundles the constructor arguments of Currency. The required members must be set in the
 * initializer or the code doesn't compile; tagDatas may stay null, meaning no tags.
 */
namespace Veltrane;

/// <summary>What a <see cref="Currency"/> is made of.</summary>
public class CurrencyParameters
{
    public required ICurrencyData currencyData { get; set; }

    public required CurrencySavedData currencySavedData { get; set; }

    public ITagData[]? tagDatas { get; set; }

    public required IRarityData rarityData { get; set; }

    public required IActionManager actionManager { get; set; }
}
