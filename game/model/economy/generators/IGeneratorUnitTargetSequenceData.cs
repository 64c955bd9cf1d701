namespace Veltrane;

public interface IGeneratorUnitTargetSequenceData
{
    GeneratorUnitTargetSequenceExtendedData generatorUnitTargetSequenceExtendedData { get; }

    /// <summary>The targets by ascending number of units.</summary>
    string[] generatorUnitTargetIds { get; }
}

public class GeneratorUnitTargetSequenceExtendedData;
