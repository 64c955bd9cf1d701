/*
 * Ties the free offers data to its interface as static data.
 */
using Veltrane;

namespace Core;

public class FreeOffersDataAsset : StaticDataAsset<FreeOffersData, IFreeOffersData>;
