using Veltrane;

namespace UI;

/// <summary>A target that was reached and is still to be celebrated. The model has paid its rewards already.</summary>
public class GeneratorModifierAnimationItem(
    IEnumerable<MultiplierAmount> multiplierAmounts, IEnumerable<CurrencyAmount> currencyAmounts, string source)
{
    public Queue<MultiplierAmount> multiplierAmounts { get; } = new(multiplierAmounts);

    public Queue<CurrencyAmount> currencyAmounts { get; } = new(currencyAmounts);

    /// <summary>What the rewards were booked under.</summary>
    public string source { get; } = source;
}
