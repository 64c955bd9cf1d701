/*
 * Overrides Apply for durations and holds the result at or above a floor after each modifier.
 */
namespace Veltrane;

/// <summary>"Speed" is a duration: adding to it shortens the cycle, multiplying it divides the cycle.</summary>
public abstract class SpeedModifierCategoryData : ModifierCategoryData
{
    /// <summary>
    /// In the unit of the value itself, after any conversion by ToUnitOfValue.
    /// </summary>
    private const double MINIMUM = 0.01;

    protected SpeedModifierCategoryData()
    {
    }

    protected SpeedModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }

    public override void Apply(double modifierAmount, ref double modifiedValue)
    {
        if (operation == ModifierOperator.PLUS)
            modifiedValue -= ToUnitOfValue(modifierAmount);
        else if (operation == ModifierOperator.MULTIPLY)
            modifiedValue /= modifierAmount;

        // An amount of +6 on a 5 second cycle gives -1, which is raised to 0.01, so later
        // modifiers start from a positive value.
        if (modifiedValue >= MINIMUM)
            return;
        Debug.LogWarning(
            $"{GetType().Name}: {id} is attempting to modify the speed: {modifiedValue} to be lower than the minimum generator speed: {MINIMUM}");
        modifiedValue = MINIMUM;
    }

    /// <summary>Authored amounts are in seconds.</summary>
    protected virtual double ToUnitOfValue(double seconds) => seconds;
}
