namespace Veltrane;

/// <summary>The player owns this currency for the first time.</summary>
public class CurrencyObtainedEvent : CurrencyReachedEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyObtainedEvent>.Own;
}
