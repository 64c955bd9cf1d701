namespace Veltrane;

/// <summary>So much of one currency for so much of another. Trades of the same amounts are equal.</summary>
public sealed class Trade(CurrencyAmount inputAmount, CurrencyAmount outputAmount) : IEquatable<Trade>
{
    public CurrencyAmount InputAmount { get; } = inputAmount;

    public CurrencyAmount OutputAmount { get; } = outputAmount;

    public bool Equals(Trade? other) => other is not null && ValuesOf(this) == ValuesOf(other);

    public override bool Equals(object? obj) => Equals(obj as Trade);

    public override int GetHashCode() => ValuesOf(this).GetHashCode();

    private static (string?, double, string?, double) ValuesOf(Trade trade) => (
        trade.InputAmount.currencyId, trade.InputAmount.currencyAmount,
        trade.OutputAmount.currencyId, trade.OutputAmount.currencyAmount);
}
