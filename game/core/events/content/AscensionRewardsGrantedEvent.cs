/*
 * Carries the currency amounts granted by an ascension; it names no stage, and the array reference
 * is dropped on return.
 */
namespace Veltrane;

public class AscensionRewardsGrantedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<AscensionRewardsGrantedEvent>.Own;

    public CurrencyAmount[] currencyRewardAmounts { get; set; } = null!;

    public override void OnReturnToPool()
    {
        currencyRewardAmounts = null!;
    }
}
