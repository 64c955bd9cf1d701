namespace Veltrane;

/// <summary>Not raised: a rejected trade is followed by the wait for the next.</summary>
public class TradeRejectedEvent : TradeEvent
{
    public override Type[] dispatchAs => DispatchAs<TradeRejectedEvent>.Own;
}
