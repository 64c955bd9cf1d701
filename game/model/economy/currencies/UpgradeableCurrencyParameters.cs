/*
 * Bundles what an upgradeable currency needs into one object. The compiler demands each required
 * member in the initializer; only the tags may be left out, and are null then.
 */
namespace Veltrane;

/// <summary>What an <see cref="UpgradeableCurrency"/> is made of.</summary>
public class UpgradeableCurrencyParameters
{
    public required IActionManager actionManager { get; set; }

    public required IUpgradeableCurrencyManager currencyManager { get; set; }

    public required IUpgradeableCurrencyData currencyData { get; set; }

    public required UpgradeableCurrencySavedData currencySavedData { get; set; }

    public ITagData[]? tagDatas { get; set; }

    public required IRarityData rarityData { get; set; }
}
