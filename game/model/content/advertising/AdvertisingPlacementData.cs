namespace Veltrane;

public class AdvertisingPlacementData : IAdvertisingPlacementData
{
    /// <summary>Also the name by which the advertising service knows the placement.</summary>
    private string _id = null!;
    private bool _isContentSpecific;
    private AdvertisingPlacementType _placementType;

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public AdvertisingPlacementType PlacementType => _placementType;
}
