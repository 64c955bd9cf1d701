/*
 * Turns the target ids of a sequence into target objects once, at construction, then answers
 * questions about levels from that array. Level and progression lookups both go through
 * GetGeneratorUnitTarget, which clamps past the end.
 */
namespace Veltrane;

public class GeneratorUnitTargetSequence : IGeneratorUnitTargetSequence
{
    public GeneratorUnitTargetSequence(GeneratorUnitTargetSequenceParameters parameters)
    {
        generatorUnitTargetSequenceData = parameters.generatorUnitTargetSequenceData;
        // Keeps the order of the ids, which must ascend by units because the level search stops at
        // the first target not reached. Each id must resolve, as the ! checks nothing at run time.
        generatorUnitTargets = Array.ConvertAll(
            generatorUnitTargetSequenceData.generatorUnitTargetIds,
            id => (IGeneratorUnitTarget)new GeneratorUnitTarget(parameters.staticDataManager.GetData<IGeneratorUnitTargetData>(id)!));
    }

    public IGeneratorUnitTargetSequenceData generatorUnitTargetSequenceData { get; }
    public IGeneratorUnitTarget[] generatorUnitTargets { get; }

    public IGeneratorUnitTarget? GetGeneratorUnitTarget(int generatorUnitTargetLevel) =>
        generatorUnitTargetLevel < 0 || generatorUnitTargets.Length == 0
            ? null
            : generatorUnitTargets[Math.Min(generatorUnitTargetLevel, generatorUnitTargets.Length - 1)];

    public int GetGeneratorUnitTargetLevel(int generatorUnitTargetLevel, int generatorUnit)
    {
        // With targets at 10, 25 and 50, level 0 and 30 units pass 10 and 25 and give 2. The
        // length check also ends the loop, since past the end the amount stays 50.
        int level = generatorUnitTargetLevel;
        while (level < generatorUnitTargets.Length && generatorUnit >= GetGeneratorUnitTargetProgression(level)) level++;
        // Lowers a given level that exceeds the number of targets.
        return Math.Min(level, generatorUnitTargets.Length);
    }

    public int GetGeneratorUnitTargetProgression(int generatorUnitTargetLevel) =>
        GetGeneratorUnitTarget(generatorUnitTargetLevel)?.generatorUnitTargetData.generatorUnitAmount ?? 0;
}

public class GeneratorUnitTargetSequenceParameters
{
    public IGeneratorUnitTargetSequenceData generatorUnitTargetSequenceData { get; set; } = null!;
    public IStaticDataManager staticDataManager { get; set; } = null!;
}
