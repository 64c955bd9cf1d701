namespace Veltrane;

/// <summary>A whole amount of one currency between two bounds.</summary>
public class CurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager)
    : SingleCurrencyReward(data, data.currencyId, currencyManager)
{
    protected override double CalculateAmount(Random random, object? optionalExpressionContext) =>
        data.Draw(random);

    protected override double CalculateMaximum(object? optionalExpressionContext) => data.max;
}
