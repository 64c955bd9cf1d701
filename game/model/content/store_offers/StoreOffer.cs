/*
 * Pairs an offer with its data record, set once at construction.
 */
namespace Veltrane;

public class StoreOffer(IStoreOfferData data) : IStoreOffer
{
    public IStoreOfferData Data { get; } = data;
}
