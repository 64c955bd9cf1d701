/*
 * Indexes the registered offers twice, by their own id and by the currency that their reward pays.
 * The reward is looked up while the offer is being registered, so the reward manager must know it
 * by then.
 */
namespace Veltrane;

public class StoreManager(IActionManager actionManager, IRewardManager rewardManager) : IStoreManager, IService
{
    private readonly Dictionary<string, IStoreOffer> _storeOffers = [];
    private readonly Dictionary<string, List<IStoreOffer>> _currencyStoreOffers = [];

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        _storeOffers.Clear();
        _currencyStoreOffers.Clear();
    }

    public void RegisterStoreOffers(IStoreOffer[] offers) => Array.ForEach(offers, RegisterStoreOffer);

    public IStoreOffer GetStoreOffer(string id) =>
        _storeOffers.GetValueOrDefault(id) ?? throw NotFound(id, "Store Offer");

    /// <summary>
    /// Lets a caller ask first, since GetCurrencyStoreOffers throws for a currency without offers.
    /// </summary>
    public bool HasCurrencyStoreOffer(string currencyId) => _currencyStoreOffers.ContainsKey(currencyId);

    public List<IStoreOffer> GetCurrencyStoreOffers(string currencyId) =>
        _currencyStoreOffers.GetValueOrDefault(currencyId) ?? throw NotFound(currencyId, "Currency Store Offer");

    private void RegisterStoreOffer(IStoreOffer offer)
    {
        // Add throws for an id that is already there, so the same offers can be registered again
        // only after Cleanup.
        _storeOffers.Add(offer.Data.id, offer);
        // An offer with no reward id, or with another kind of reward, can be found by its id
        // alone.
        if (string.IsNullOrEmpty(offer.Data.RewardId) || rewardManager.GetReward(offer.Data.RewardId) is not CurrencyReward reward)
            return;
        _currencyStoreOffers.DefaultGet(reward.GetCurrencyId()).Add(offer);
    }

    private Exception NotFound(string name, string type)
    {
        var exception = new Exception($"Could not find {name} {type}");
        actionManager.SendException(this, exception);
        return exception;
    }
}
