/*
 * Holds the list of free offers, which FreeOffers fetches under the id "free_offers_data".
 */
namespace Core;

public class FreeOffersData : IFreeOffersData
{
    private string _id = "free_offers_data";
    private bool _isContentSpecific;
    private List<FreeOffer> _offers = [];

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public List<FreeOffer> Offers => _offers;
}
