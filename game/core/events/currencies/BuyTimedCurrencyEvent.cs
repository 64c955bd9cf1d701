/*
 * Carries the timed currency to buy; a return does not clear it, so each publisher must set it.
 */
namespace Veltrane;

public class BuyTimedCurrencyEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<BuyTimedCurrencyEvent>.Own;

    public ITimedCurrency TimedCurrency { get; set; } = null!;
}
