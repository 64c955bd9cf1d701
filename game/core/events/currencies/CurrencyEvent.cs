/*
 * Holds the currency for its subclasses and drops it on return; an override must call the base
 * method.
 */
namespace Veltrane;

public abstract class CurrencyEvent : PooledEvent
{
    public ICurrency currency { get; set; } = null!;

    public override void OnReturnToPool()
    {
        currency = null!;
    }
}
