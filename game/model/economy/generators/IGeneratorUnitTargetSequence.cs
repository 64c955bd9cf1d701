namespace Veltrane;

/// <summary>
/// The unit targets of one business, in order. A target level is the number of targets reached,
/// which is also the index of the next one.
/// </summary>
public interface IGeneratorUnitTargetSequence
{
    IGeneratorUnitTargetSequenceData generatorUnitTargetSequenceData { get; }
    IGeneratorUnitTarget[] generatorUnitTargets { get; }

    /// <summary>The target at the level, or the last one past the end; null below 0 or without targets.</summary>
    IGeneratorUnitTarget? GetGeneratorUnitTarget(int generatorUnitTargetLevel);

    /// <summary>The level that the units reach, continuing from the given one: levels never go down.</summary>
    int GetGeneratorUnitTargetLevel(int generatorUnitTargetLevel, int generatorUnit);

    /// <summary>The unit amount of the target at the level, or of the last one past the end; 0 below 0 or without targets.</summary>
    int GetGeneratorUnitTargetProgression(int generatorUnitTargetLevel);
}
