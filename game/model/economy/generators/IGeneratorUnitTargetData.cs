namespace Veltrane;

public interface IGeneratorUnitTargetData
{
    GeneratorUnitTargetExtendedData generatorUnitTargetExtendedData { get; }

    /// <summary>The number of units at which the target is reached.</summary>
    int generatorUnitAmount { get; }

    string rewardId { get; }
}

public class GeneratorUnitTargetExtendedData;
