namespace Veltrane;

/// <summary>One currency was traded for another.</summary>
public class ExchangeEvent : GoalEvent
{
    public override Type[] dispatchAs => DispatchAs<ExchangeEvent>.Own;

    public CurrencyAmount inputAmount { get; set; } = null!;

    public CurrencyAmount outputAmount { get; set; } = null!;
}
