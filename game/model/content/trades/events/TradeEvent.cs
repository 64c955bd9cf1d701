/*
 * Base of the trade events, whose trade is cleared before the pool reuses them.
 */
namespace Veltrane;

public class TradeEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<TradeEvent>.Own;

    public Trade? Trade { get; set; }

    public override void OnReturnToPool() => Trade = null;
}
