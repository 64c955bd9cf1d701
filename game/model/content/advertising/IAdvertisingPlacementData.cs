namespace Veltrane;

/// <summary>A place in the game where an advertisement is offered.</summary>
public interface IAdvertisingPlacementData : IStaticData
{
    AdvertisingPlacementType PlacementType { get; }
}

public enum AdvertisingPlacementType
{
    Offerwall = 0,
    RewardedVideo = 1,
}
