/*
 * Reports a granted reward together with the currency amounts it gave.
 */
namespace Veltrane;

public class RewardGrantedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardGrantedEvent>.Own;

    public IReward reward { get; set; } = null!;

    public CurrencyAmount[] currencyRewarded { get; set; } = null!;

    /// <summary>
    /// Drops both references, so a waiting spare keeps neither alive; a listener that needs them
    /// later must copy them out.
    /// </summary>
    public override void OnReturnToPool()
    {
        reward = null!;
        currencyRewarded = null!;
    }
}
