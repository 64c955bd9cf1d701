/*
 * Carries the ids of one store offer as read-only values. The empty constructor leaves them null
 * until something fills the fields; the other sets all three at once.
 */
namespace Veltrane;

public class StoreOfferData : IStoreOfferData
{
    private string _id = null!;
    private string _storeProductId = null!;
    /// <summary>
    /// StoreManager resolves this id when the offer is registered.
    /// </summary>
    [GuidReference(typeof(IRewardData))]
    private string _rewardId = null!;

    public StoreOfferData()
    {
    }

    public StoreOfferData(string id, string storeProductId, string rewardId)
    {
        _id = id;
        _storeProductId = storeProductId;
        _rewardId = rewardId;
    }

    public string id => _id;

    public bool isContentSpecific => true;

    public string StoreProductId => _storeProductId;

    public string RewardId => _rewardId;
}

public class StoreOfferDataAsset : StaticDataAsset<StoreOfferData, IStoreOfferData>;
