/*
 * Answers what a collector pays and how long its cycle takes, from the base numbers or with
 * modifiers.
 */
namespace Veltrane;

public interface ICollectorEconomy
{
    /// <summary>Without modifiers.</summary>
    double GetPayout(IBaseCollectorEntity collector);

    /// <summary>
    /// The exclusions matter only when applyModifiers is true.
    /// </summary>
    double GetPayout(IBaseCollectorEntity collector, bool applyModifiers, IModifier[]? excludedModifiers);

    /// <summary>In milliseconds, without modifiers.</summary>
    long GetDuration(IBaseCollectorEntity collector);

    long GetDuration(IBaseCollectorEntity collector, bool applyModifiers, IModifier[]? excludedModifiers);
}
