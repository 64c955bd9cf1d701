/*
 * Gives access to the designer record behind a store offer.
 */
namespace Veltrane;

public interface IStoreOffer
{
    IStoreOfferData Data { get; }
}
