/*
 * Evaluates the record's two formulas against the caller's context, rounds both and draws a whole
 * number between them, the maximum included. Formulas are parsed again at each evaluation.
 */
namespace Veltrane;

/// <summary>A whole amount of one currency between two bounds that the designers wrote as formulas.</summary>
public class ExpressionCurrencyReward(ExpressionCurrencyRewardData data, ICurrencyManager currencyManager)
    : SingleCurrencyReward(data, data.currencyId, currencyManager)
{
    protected override double CalculateAmount(Random random, object? optionalExpressionContext)
    {
        var min = (int)Math.Round(Evaluate(data.minExpression, optionalExpressionContext));
        var max = (int)Math.Round(Evaluate(data.maxExpression, optionalExpressionContext));
        // Formulas that give 2.4 and 4.6 round to 2 and 5; Next excludes 6, so 2, 3, 4 or 5 is
        // paid.
        return random.Next(min, max + 1);
    }

    protected override double CalculateMaximum(object? optionalExpressionContext) =>
        Evaluate(data.maxExpression, optionalExpressionContext);

    /// <summary>
    /// Without a context a plain object is used, which has no public properties or fields, so the
    /// formula can then use numbers and mathematical functions but no variables.
    /// </summary>
    private static double Evaluate(string formula, object? context) =>
        ExpressionParser.Parse(formula).Eval(new ExpressionReflectionContext(context ?? new object()));
}
