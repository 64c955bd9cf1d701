using Core;

namespace Veltrane;

public class SharedContentExtendedData
{
    private FreeOffersDataAsset _freeOffersData = new();

    public FreeOffersDataAsset FreeOffersData => _freeOffersData;
}
