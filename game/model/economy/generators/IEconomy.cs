namespace Veltrane;

/// <summary>The formulas of the businesses. The forms without <c>applyModifiers</c> leave all modifiers out.</summary>
public interface IEconomy : IService
{
    double GetPayout(IGenerator generator);

    /// <summary>What one cycle pays when the business has <paramref name="unitOffset"/> more units than now.</summary>
    double GetPayout(IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers, int unitOffset);

    /// <summary>The length of one cycle in seconds; 0 after a report when it isn't positive.</summary>
    double GetSpeed(IGenerator generator);

    double GetSpeed(IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers);

    /// <summary>How many units toward the next unit target the player can pay; 0 after the last target.</summary>
    int GetAffordableUnitsToNextTarget(IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers, bool debug);

    /// <summary>How many next units the player can pay, at most <paramref name="maxCap"/>; -1 sets no cap.</summary>
    int GetMaxAffordableUnits(IGenerator generator, bool applyModifiers, int maxCap, IModifier[]? excludedModifiers, bool debug);

    double GetIncrementGeneratorUnitCost(int unitsToIncrease, IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers);

    double GetAscensionPower(IStage stage, bool applyModifiers, IModifier[]? excludedModifiers);
}
