/*
 * Extends the general collection with the flag that ends the special first cycle, and is
 * dispatched under both action types.
 */
namespace Veltrane;

public class CollectFromCollectorPlayerAction(
    ICurrencyManager currencyManager, ITimerService timerService, IRewardManager rewardManager)
    : CollectFromBaseCollectorPlayerAction(currencyManager, timerService, rewardManager)
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(CollectFromCollectorPlayerAction), typeof(CollectFromBaseCollectorPlayerAction)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)baseCollectorEntity;

    public override void Do()
    {
        // Only the first call changes the flag; from then on GetDuration uses the base length.
        collectorEntity.collectorEntitySavedData.Collect();
        base.Do();
    }
}
