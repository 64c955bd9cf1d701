/*
 * Draws a multiplier between the record's two, applies it to the current stage's earnings per
 * second, floors the result and raises it to the record's minimum. Earnings are read anew on each
 * call.
 */
namespace Veltrane;

/// <summary>So many seconds' worth of what the automated businesses earn now.</summary>
public class DynamicCurrencyReward(DynamicCurrencyRewardData data, IContent? content, ICurrencyManager currencyManager)
    : SingleCurrencyReward(data, data.currencyId, currencyManager)
{
    /// <summary>
    /// Without content or a current stage the earnings count as 0, which leaves a positive minimum
    /// as the amount.
    /// </summary>
    public double CalculateEarningsPerSecond() => content?.currentStage?.generators
        .Where(generator => generator.generatorSavedData.isAutomated)
        .Sum(generator => generator.payoutCurrencyPerSecond) ?? 0;

    protected override double CalculateAmount(Random random, object? optionalExpressionContext)
    {
        double earnings = CalculateEarningsPerSecond();
        double from = earnings * data.minRangeMultiplier;
        double to = earnings * data.maxRangeMultiplier;
        // Earnings of 50 with multipliers 60 and 120 span 3000 to 6000, so a draw of 0.5 pays
        // 4500. The minimum comes after the flooring, so a fractional minimum is paid as it is.
        return Math.Max(Math.Floor(from + (to - from) * random.NextDouble()), data.min);
    }

    protected override double CalculateMaximum(object? optionalExpressionContext) =>
        Math.Max(data.min, CalculateEarningsPerSecond() * data.maxRangeMultiplier);
}
