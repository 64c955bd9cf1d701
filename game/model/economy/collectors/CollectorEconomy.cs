/*
 * Works out what a collector pays and how long its cycle lasts. Both start from the balance record
 * and, on request, pass through the modifier manager. No result is stored, so each call begins
 * again from the base numbers.
 */
namespace Veltrane;

public class CollectorEconomy(IModifierManager modifierManager) : ICollectorEconomy, IService
{
    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    public void Cleanup()
    {
    }

    public double GetPayout(IBaseCollectorEntity collector) => GetPayout(collector, false, null);

    public double GetPayout(IBaseCollectorEntity collector, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        double payout = collector.baseCollectorBalanceData.basePayout;
        if (applyModifiers)
        {
            modifierManager.ApplyModifiers<CollectorPayoutModifierCategoryData>(
                collector, ref payout, excludedModifiers);
        }

        return payout;
    }

    /// <summary>
    /// Until the first collection the initial duration applies, then the base one. A collector that
    /// is not an ICollectorEntity has just the base duration.
    /// </summary>
    public long GetDuration(IBaseCollectorEntity collector) =>
        collector is ICollectorEntity { collectorEntitySavedData.hasCollected: false } fresh
            ? fresh.collectorBalanceData.initialDuration
            : collector.baseCollectorBalanceData.baseDuration;

    public long GetDuration(IBaseCollectorEntity collector, bool applyModifiers, IModifier[]? excludedModifiers)
    {
        // Modifiers work on a double, and rounding happens once at the end: 1000.4 ms becomes
        // 1000.
        double duration = GetDuration(collector);
        if (applyModifiers)
        {
            modifierManager.ApplyModifiers<CollectorSpeedModifierCategoryData>(
                collector, ref duration, excludedModifiers);
        }

        string id = collector.baseCollectorBalanceData.id;
        // Zero, negative and very small results are raised to the minimum, so a cycle always has a
        // positive length.
        if (duration < BaseCollectorBalanceData.MIN_DURATION)
        {
            Debug.LogWarning(
                $"Invalid generator duration. Generator: {id} has invalid a duration of {duration} which is less than the MIN_DURATION: 0.01");
            return BaseCollectorBalanceData.MIN_DURATION;
        }

        // 2^63 is the first number above the range; long.MaxValue itself has no double.
        if (duration < long.MaxValue)
            return (long)Math.Round(duration);
        // Durations of 2^63 or more end up here, and so does NaN, because both comparisons with it
        // are false.
        Debug.LogWarning(
            $"Returning value <b>duration: {duration}</b> is outside the range of the type <b>Int64</b> for <b>IGenerator: {id}</b>. Returning <b>MaxValue : {long.MaxValue}</b> instead.");
        return long.MaxValue;
    }
}
