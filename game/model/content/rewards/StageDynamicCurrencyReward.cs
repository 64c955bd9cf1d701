/*
 * Divides what the current stage earned of the currency by the record's two multipliers, draws
 * between the quotients, floors the result and raises it to the minimum.
 */
namespace Veltrane;

/// <summary>A share of what was earned of the currency during the current stage.</summary>
public class StageDynamicCurrencyReward(
    StageDynamicCurrencyRewardData data, IContent? content, ICurrencyManager currencyManager)
    : SingleCurrencyReward(data, data.currencyId, currencyManager)
{
    /// <summary>
    /// Counts as 0 without content or a current stage.
    /// </summary>
    private double Earned => content?.currentStage?.GetCurrencyEarned(data.currencyId) ?? 0;

    protected override double CalculateAmount(Random random, object? optionalExpressionContext)
    {
        // With 1000 earned, divisors 10 and 4 span 100 to 250, and a draw of 0.5 pays 175.
        double from = Earned / data.minRangeMultiplier;
        double to = Earned / data.maxRangeMultiplier;
        return Math.Max(Math.Floor(from + (to - from) * random.NextDouble()), data.min);
    }

    protected override double CalculateMaximum(object? optionalExpressionContext) =>
        Math.Max(data.min, Earned / data.maxRangeMultiplier);
}
