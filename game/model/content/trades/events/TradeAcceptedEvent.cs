namespace Veltrane;

/// <summary>The player made a trade. It doesn't say which one.</summary>
public class TradeAcceptedEvent : TradeEvent
{
    public override Type[] dispatchAs => DispatchAs<TradeAcceptedEvent>.Own;
}
