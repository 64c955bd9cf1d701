using Core;

namespace Veltrane;

public class SharedContentExtendedData
{
    private FreeOffersDataAsset _freeOffersData = new();
    private Keepsake[] _keepsakes = [];

    public FreeOffersDataAsset FreeOffersData => _freeOffersData;

    /// <summary>
    /// The prize, or what is promised and paid in its place to somebody who has that keepsake. It asks the town's save, as an event doesn't
    /// know the town's currencies.
    /// </summary>
    public CurrencyAmount WorthHaving(CurrencyAmount prize) =>
        Array.Find(_keepsakes, keepsake => keepsake.CurrencyId == prize.currencyId) is { } keepsake
        && PlayerSaveState.Instance.Root.MainSave.CurrencyLookup.GetValueOrDefault(keepsake.CurrencyId) is { amount: > 0 }
            ? keepsake.Instead
            : prize;
}
