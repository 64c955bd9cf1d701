/*
 * Reuses the speed arithmetic of its base but converts added amounts, so +2 takes 2000 off the
 * cycle.
 */
namespace Veltrane;

/// <summary>A collector's cycle in milliseconds.</summary>
public class CollectorSpeedModifierCategoryData : SpeedModifierCategoryData
{
    public CollectorSpeedModifierCategoryData()
    {
    }

    public CollectorSpeedModifierCategoryData(string id, int priority, string operation)
        : base(id, priority, operation)
    {
    }

    /// <summary>
    /// Called for additions only, as a multiplier has no unit.
    /// </summary>
    protected override double ToUnitOfValue(double seconds) => TimerUtil.SecondsToMilliseconds((float)seconds);
}

public class CollectorSpeedModifierCategoryDataAsset : ModifierCategoryDataAsset<CollectorSpeedModifierCategoryData>;
