/*
 * Computes what businesses pay, how long their cycles last and what their units cost. Each figure
 * starts from the balance data and the saved unit count, and is then passed by reference through
 * the modifier manager if the caller wants modifiers. Excluded modifiers let a caller ask for a
 * figure as it would be without them. Nothing is cached here, and invalid input is reported
 * through the event manager and answered with 0.
 */
namespace Veltrane;

public class Economy(ICurrencyManager currencyManager, IModifierManager modifierManager, IEventManager eventManager) : IEconomy
{
    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    public void Cleanup()
    {
    }

    public double GetPayout(IGenerator generator) => GetPayout(generator, false, null, 0);

    /// <summary>
    /// The offset previews a payout without touching the saved data: with 10 units owned, an offset
    /// of 5 and a base payout of 2, the value is 30 before modifiers.
    /// </summary>
    public double GetPayout(IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers, int unitOffset)
    {
        double value = GetPayout(generator.generatorBalanceData.basePayout, generator.generatorSavedData.generatorUnit + unitOffset);
        if (applyModifiers)
            modifierManager.ApplyModifiers<GeneratorPayoutModifierCategoryData>(generator, ref value, 0, excludedModifiers);
        return value;
    }

    public double GetPayout(double basePayout, int generatorUnit) => generatorUnit * basePayout;

    public double GetSpeed(IGenerator generator) => GetSpeed(generator, false, null);

    public double GetSpeed(IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        double value = GetSpeed(generator.generatorBalanceData.baseSpeed, generator.generatorSavedData.generatorUnit);
        if (applyModifiers)
            modifierManager.ApplyModifiers<GeneratorSpeedModifierCategoryData>(generator, ref value, 0, excludedModifiers);
        // NaN fails this comparison too, so it is reported like zero or a negative speed.
        if (value > 0) return value;
        eventManager.SendException(this, new InvalidGeneratorSpeedException(
            $"Invalid generator speed. Generator: {generator.generatorData.id} with a speed of {value}."));
        return 0;
    }

    /// <summary>More units pay more, not faster.</summary>
    public double GetSpeed(double baseSpeed, int generatorUnit) => baseSpeed;

    /// <summary>
    /// The count of targets hit doubles as the index of the next one. With 10 units owned and the
    /// next target at 25, at most 15 units are considered.
    /// </summary>
    public int GetAffordableUnitsToNextTarget(
        IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers, bool debug)
    {
        int hit = generator.generatorSavedData.generatorUnitTargetHit;
        IGeneratorUnitTarget[] targets = generator.generatorUnitTargetSequence.generatorUnitTargets;
        if (debug)
        {
            // A collection that is no static record has no id to show and leaves an empty entry in
            // the list.
            string excluded = string.Join(", ", (excludedModifiers ?? []).Select(m => (m.modifierDataCollection as IStaticData)?.id));
            Debug.LogWarning($"GET AFFORDABLE gen {generator.generatorData.id}, mods {applyModifiers}, exclude {excluded}");
            Debug.Log($"next target {hit}, total targets {targets.Length}");
        }
        // Past the last target there is nothing left to aim for.
        if (hit >= targets.Length) return 0;

        int amount = targets[hit].generatorUnitTargetData.generatorUnitAmount;
        int owned = generator.generatorSavedData.generatorUnit;
        if (debug) Debug.Log($"{amount} - {owned} = {amount - owned}");
        return GetMaxAffordableUnits(generator, applyModifiers, amount - owned, excludedModifiers, debug);
    }

    /// <summary>
    /// Adds up unit prices one at a time until the money or the cap runs out; a cap of -1 means no
    /// cap. With 1 unit owned, a base cost of 10, a coefficient of 1.5 and 40 in hand, the running
    /// totals without modifiers are 15, 33 and 55, so the answer is 2. A cap of 1 makes it 1.
    /// </summary>
    public int GetMaxAffordableUnits(
        IGenerator generator, bool applyModifiers, int maxCap, IModifier[]? excludedModifiers, bool debug)
    {
        if (debug) Debug.Log($"GET MAX AFFORDABLE max {maxCap}");
        double amount = currencyManager.GetCurrencyAmount(generator.generatorBalanceData.generatorUnitCurrencyId);
        int count = 0, tried = 0;
        double total = 0;
        if (amount >= 0 && maxCap >= -1)
        {
            int owned = generator.generatorSavedData.generatorUnit;
            while (true)
            {
                total += GetSingleGeneratorUnitCost(owned + count, generator, applyModifiers, excludedModifiers);
                // This is the unit being tried, while count holds only those already found
                // affordable. It is compared with the cap before count grows, so count can't pass
                // the cap.
                tried = count + 1;
                // No amount, not even an endless one, affords an endless price.
                if (total > amount || !double.IsFinite(total) || maxCap != -1 && tried > maxCap) break;
                count++;
            }
        }
        if (debug) Debug.Log($"total {total}, max {count}, increment {tried}");
        return count;
    }

    /// <summary>
    /// Sums the units one by one, because each price is rounded up and modified on its own. A
    /// closed formula over the whole purchase would give another total, and would no longer agree
    /// with GetMaxAffordableUnits.
    /// </summary>
    public double GetIncrementGeneratorUnitCost(
        int unitsToIncrease, IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        if (unitsToIncrease <= 0)
        {
            eventManager.SendException(
                this, new InvalidGeneratorUnitException("Attempting to get the cost of an invalid generatorUnit value."));
            return 0;
        }
        int owned = generator.generatorSavedData.generatorUnit;
        double total = 0;
        for (int i = 0; i < unitsToIncrease; i++)
            total += GetSingleGeneratorUnitCost(owned + i, generator, applyModifiers, excludedModifiers);
        return total;
    }

    /// <summary>
    /// The modifiers work on the price after it was rounded up, so the result need not be a whole
    /// number.
    /// </summary>
    public double GetSingleGeneratorUnitCost(
        int currentGeneratorUnit, IGenerator generator, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        IGeneratorBalanceData balance = generator.generatorBalanceData;
        double value = GetSingleGeneratorUnitCost(balance.baseGeneratorUnitCost, currentGeneratorUnit, balance.rampingCoefficient);
        if (applyModifiers)
            modifierManager.ApplyModifiers<GeneratorUnitCostModifierCategoryData>(generator, ref value, 0, excludedModifiers);
        return value;
    }

    /// <summary>The price of the next unit when the player owns <paramref name="currentGeneratorUnit"/>.</summary>
    public double GetSingleGeneratorUnitCost(double baseGeneratorUnitCost, int currentGeneratorUnit, double rampingCoefficient)
    {
        if (currentGeneratorUnit > 0)
        {
            // The order of the operations decides about the ceiling: prices are fixed to the unit.
            double growth = Math.Pow(rampingCoefficient, currentGeneratorUnit - 1) * baseGeneratorUnitCost;
            // With a base cost of 10 and a coefficient of 1.5, the growth at 2 owned units is 15,
            // and 0.5 * 15 + 10 = 17.5 becomes 18. At 1 owned unit the exponent is 0 and the price
            // is 15.
            return Math.Ceiling((rampingCoefficient - 1) * growth + baseGeneratorUnitCost);
        }
        eventManager.SendException(this, new InvalidGeneratorUnitException(
            "Attempting to get increment progression cost when the current generator unit is 0"));
        return 0;
    }

    /// <summary>
    /// Starts from a neutral 1, which is also the answer when modifiers are left out.
    /// </summary>
    public double GetAscensionPower(IStage stage, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        double value = 1;
        if (applyModifiers)
            modifierManager.ApplyModifiers<AscensionPowerModifierCategoryData>(stage, ref value, 0, excludedModifiers);
        return value;
    }
}
