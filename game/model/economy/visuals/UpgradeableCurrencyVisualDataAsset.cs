/*
 * Holds an upgradeable currency's visuals by interface, without the slot of a VisualDataAsset.
 */
namespace Veltrane;

public class UpgradeableCurrencyVisualDataAsset
{
    public IUpgradeableCurrencyVisualData? _visualData;
}
