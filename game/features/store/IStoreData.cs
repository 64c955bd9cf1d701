using Services.StoreService;

namespace Veltrane;

/// <summary>What the store sells, each list in the order in which it is shown.</summary>
public interface IStoreData : IStaticData
{
    SkipTimeOption[] SkipTimeOptions { get; }

    UpgradeCurrencyOption[] UpgradeCurrencyOptions { get; }

    /// <summary>Ids of store offers; six are shown at most.</summary>
    string[] HardCurrencyOptions { get; }

    /// <summary>Stand in place of <see cref="HardCurrencyOptions"/> while a coupon is active.</summary>
    string[] HardCurrencyCouponSale { get; }

    /// <summary>Ids of store offers; the first three are shown.</summary>
    string[] AdTicketsCurrencyOptions { get; }
}
