/*
 * The static data from which FreeOffers reads its offers.
 */
using Veltrane;

namespace Core;

public interface IFreeOffersData : IStaticData
{
    List<FreeOffer> Offers { get; }
}
