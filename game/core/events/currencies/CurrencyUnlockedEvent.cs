/*
 * Reports an unlocked currency with the inherited source; listeners of CurrencyReachedEvent do not
 * hear it, as only its own type is listed.
 */
namespace Veltrane;

public class CurrencyUnlockedEvent : CurrencyReachedEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyUnlockedEvent>.Own;
}
