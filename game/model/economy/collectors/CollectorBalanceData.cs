/*
 * Adds a separate length for the first cycle to the shared balance numbers, kept in seconds and
 * handed out in milliseconds.
 */
namespace Veltrane;

public class CollectorBalanceData : BaseCollectorBalanceData, ICollectorBalanceData
{
    /// <summary>
    /// MIN_DURATION is in milliseconds, so it is scaled to seconds here; initialDuration converts
    /// the field back.
    /// </summary>
    private float _initialDurationInSeconds = MIN_DURATION * TimerUtil.MILLISECONDS_TO_SECONDS;

    public CollectorBalanceData()
    {
    }

    public CollectorBalanceData(
        string id, double costToBuy, string buyCurrencyId,
        UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements, double basePayout,
        float baseDurationInSeconds, float initialDurationInSeconds, string payoutCurrencyId, string payoutRewardId)
        : base(
            id, costToBuy, buyCurrencyId, upgradeableCurrencyBuyRequirements, basePayout, baseDurationInSeconds,
            payoutCurrencyId, payoutRewardId)
    {
        _initialDurationInSeconds = initialDurationInSeconds;
    }

    public long initialDuration => TimerUtil.SecondsToMilliseconds(_initialDurationInSeconds);
}

public class CollectorBalanceDataAsset : StaticDataAsset<CollectorBalanceData, ICollectorBalanceData>;
