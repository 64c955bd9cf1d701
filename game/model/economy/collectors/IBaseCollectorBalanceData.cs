namespace Veltrane;

public interface IBaseCollectorBalanceData : IStaticData
{
    double costToBuy { get; }

    string buyCurrencyId { get; }

    UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; }

    double basePayout { get; }

    /// <summary>What the screens show; the currency that is paid comes from the payout reward.</summary>
    string payoutCurrencyId { get; }

    string payoutRewardId { get; }

    /// <summary>In milliseconds.</summary>
    long baseDuration { get; }
}
