/*
 * Holds the store's static data: option lists for skipping time and buying upgrade currency, and
 * offer ids for the other sections. StoreDataAsset ties the class to IStoreData, the read-only
 * view.
 */
using Services.StoreService;

namespace Veltrane;

public class StoreData : IStoreData
{
    private string _id = "";
    private bool _isContentSpecific = true;
    private SkipTimeOption[] _skipTimeOptions = [];
    private UpgradeCurrencyOption[] _upgradeableCurrencyOptions = [];

    /// <summary>
    /// Holds ids rather than offers; the attribute names IStoreOfferData as the type they refer to.
    /// </summary>
    [GuidReference(typeof(IStoreOfferData))]
    private string[] _hardCurrencyOptions = [];

    [GuidReference(typeof(IStoreOfferData))]
    private string[] _hardCurrencyCouponSale = [];

    [GuidReference(typeof(IStoreOfferData))]
    private string[] _adTicketsCurrencyOptions = [];

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    /// <summary>
    /// Hands out the array itself, so a caller that writes to it changes this data.
    /// </summary>
    public SkipTimeOption[] SkipTimeOptions => _skipTimeOptions;

    public UpgradeCurrencyOption[] UpgradeCurrencyOptions => _upgradeableCurrencyOptions;

    public string[] HardCurrencyOptions => _hardCurrencyOptions;

    public string[] HardCurrencyCouponSale => _hardCurrencyCouponSale;

    public string[] AdTicketsCurrencyOptions => _adTicketsCurrencyOptions;
}

public class StoreDataAsset : StaticDataAsset<StoreData, IStoreData>;
