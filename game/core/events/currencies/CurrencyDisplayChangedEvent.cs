/*
 * Carries the value that a currency's display now shows, without the old value or cause that
 * CurrencyChangedEvent has.
 */
namespace Veltrane;

public class CurrencyDisplayChangedEvent : CurrencyEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyDisplayChangedEvent>.Own;

    public double newValue { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        newValue = 0;
    }
}
