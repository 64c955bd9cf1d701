namespace Veltrane;

/// <summary>A business's place in the save. The field names are the save's keys; times are in seconds since 1970.</summary>
public class GeneratorSavedData
{
    public bool isUnlocked;
    public int generatorUnit;
    public bool isAutomated;

    /// <summary>The number of unit targets reached, which is also the index of the next one.</summary>
    public int generatorUnitTargetHit;

    /// <summary>When the current cycle began or, once automated, the current collect period.</summary>
    public double startProducingTime;
    public double collectReadyTime;

    public bool isPurchased => generatorUnit > 0;

    public GeneratorUnitTargetProgression BuyGenerator(IGeneratorUnitTargetSequence sequence) =>
        IncrementGeneratorUnit(1, sequence);

    public GeneratorUnitTargetProgression IncrementGeneratorUnit(int value, IGeneratorUnitTargetSequence sequence)
    {
        generatorUnit += value;
        generatorUnitTargetHit = sequence.GetGeneratorUnitTargetLevel(generatorUnitTargetHit, generatorUnit);
        return GetGeneratorUnitTargetProgression(sequence);
    }

    public GeneratorUnitTargetProgression GetGeneratorUnitTargetProgression(IGeneratorUnitTargetSequence sequence) => new(
        sequence.GetGeneratorUnitTargetProgression(generatorUnitTargetHit - 1),
        sequence.GetGeneratorUnitTargetProgression(generatorUnitTargetHit),
        generatorUnit);

    public void Unlock() => isUnlocked = true;

    public void Automate() => isAutomated = true;

    public void BeginProduction(DateTime dateTime) => startProducingTime = TimerUtil.ToTimestamp(dateTime);

    public void MarkReadyToCollect() => collectReadyTime = TimerUtil.Now;
}
