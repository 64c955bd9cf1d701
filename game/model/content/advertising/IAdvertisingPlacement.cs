namespace Veltrane;

public interface IAdvertisingPlacement
{
    IAdvertisingPlacementData advertisingPlacementData { get; }

    /// <summary>Does nothing: the advertising manager shows placements by their id.</summary>
    void Show();
}
