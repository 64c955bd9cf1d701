/*
 * Carries the refreshed set of timed currencies; a return does not clear it, so each publisher
 * must set it.
 */
namespace Veltrane;

public class TimedCurrencySetRefreshedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<TimedCurrencySetRefreshedEvent>.Own;

    public ITimedCurrencySet TimedCurrencySet { get; set; } = null!;
}
