/*
 * A signal without payload that an ad ticket was used, delivered as its own type only.
 */
namespace Veltrane;

public class AdTicketConsumedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<AdTicketConsumedEvent>.Own;
}
