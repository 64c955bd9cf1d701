namespace Veltrane;

public static class EconomyExtensions
{
    /// <summary>One cycle's payout, with all modifiers but the excluded ones, spread over its length.</summary>
    public static double GetPayoutPerMillisecond(this IEconomy economy, IGenerator generator, IModifier[]? excludedModifiers) =>
        economy.GetPayout(generator, true, excludedModifiers, 0)
        / (economy.GetSpeed(generator, true, excludedModifiers) * TimerUtil.SECONDS_TO_MILLISECONDS);
}
