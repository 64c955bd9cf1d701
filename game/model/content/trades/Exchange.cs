namespace Veltrane;

/// <summary>A trade that was made, for the screen that shows its result.</summary>
public class Exchange(CurrencyAmount inputAmount, CurrencyAmount outputAmount)
{
    public CurrencyAmount InputAmount { get; } = inputAmount;

    public CurrencyAmount OutputAmount { get; } = outputAmount;
}
