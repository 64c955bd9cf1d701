namespace Veltrane;

/// <summary>A product of the platform's store and the reward that it grants.</summary>
public interface IStoreOfferData : IStaticData
{
    string StoreProductId { get; }

    string RewardId { get; }
}
