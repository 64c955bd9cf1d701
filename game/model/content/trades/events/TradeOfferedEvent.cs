namespace Veltrane;

/// <summary>A trade is on offer, shown to the player or not.</summary>
public class TradeOfferedEvent : TradeEvent
{
    public override Type[] dispatchAs => DispatchAs<TradeOfferedEvent>.Own;
}
