/*
 * Makes the purchase action concrete for an ICollectorEntity. It is dispatched under its own type
 * and the base type, so listeners can choose either.
 */
namespace Veltrane;

public class BuyCollectorPlayerAction(ICurrencyManager currencyManager, ITimerService timerService)
    : BuyBaseCollectorPlayerAction(currencyManager, timerService)
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(BuyCollectorPlayerAction), typeof(BuyBaseCollectorPlayerAction)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)_baseCollectorEntity;
}
