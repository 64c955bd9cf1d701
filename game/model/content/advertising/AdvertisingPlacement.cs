/*
 * Holds the data of one placement; its Show is empty and changes nothing.
 */
namespace Veltrane;

public class AdvertisingPlacement(IAdvertisingPlacementData advertisingPlacementData) : IAdvertisingPlacement
{
    public IAdvertisingPlacementData advertisingPlacementData { get; } = advertisingPlacementData;

    public void Show()
    {
    }
}
