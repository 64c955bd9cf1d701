namespace Veltrane;

/// <summary>The store offers of the loaded content. What is asked for and not there is reported and thrown.</summary>
public interface IStoreManager
{
    IStoreOffer GetStoreOffer(string id);

    void RegisterStoreOffers(IStoreOffer[] offers);

    /// <summary>The offers that sell nothing but that currency or card.</summary>
    List<IStoreOffer> GetCurrencyStoreOffers(string currencyId);
}
