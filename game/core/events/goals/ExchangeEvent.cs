namespace Veltrane;

/// <summary>One currency was traded for another.</summary>
public class ExchangeEvent : GoalEvent
{
    public override Type[] dispatchAs => DispatchAs<ExchangeEvent>.Own;

    public virtual CurrencyAmount inputAmount { get; set; } = null!;

    public virtual CurrencyAmount outputAmount { get; set; } = null!;
}
