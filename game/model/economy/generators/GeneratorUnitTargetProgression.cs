namespace Veltrane;

/// <summary>Where a business stands between the last unit target it reached and the next.</summary>
public struct GeneratorUnitTargetProgression(int currentGeneratorUnitTarget, int nextGeneratorUnitTarget, int generatorUnit)
{
    public int currentGeneratorUnitTarget { get; set; } = currentGeneratorUnitTarget;
    public int nextGeneratorUnitTarget { get; set; } = nextGeneratorUnitTarget;
    public int generatorUnit { get; set; } = generatorUnit;

    /// <summary>From 0 to 1, and 0 once the last target is reached.</summary>
    public readonly float ProgressionPercent
    {
        get
        {
            float from = currentGeneratorUnitTarget, to = nextGeneratorUnitTarget;
            return from == to ? 0 : Math.Clamp((generatorUnit - from) / (to - from), 0, 1);
        }
    }
}
