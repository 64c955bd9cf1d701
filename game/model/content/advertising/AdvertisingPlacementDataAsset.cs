/*
 * Closes the generic asset class over placement data and its interface.
 */
namespace Veltrane;

public class AdvertisingPlacementDataAsset : StaticDataAsset<AdvertisingPlacementData, IAdvertisingPlacementData>;
