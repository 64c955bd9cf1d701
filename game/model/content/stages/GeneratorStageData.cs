/*
 * Links a generator to its balance and its unit targets by id only, so a reader has to look up all
 * three; no public member changes them after construction.
 */
namespace Veltrane;

/// <summary>A business of a stage, and the numbers it has there.</summary>
public class GeneratorStageData
{
    [GuidReference(typeof(IGeneratorData))]
    private string _generatorId = null!;
    [GuidReference(typeof(IGeneratorBalanceData))]
    private string _generatorBalanceId = null!;
    [GuidReference(typeof(IGeneratorUnitTargetSequenceData))]
    private string _generatorUnitTargetSequenceId = null!;

    /// <summary>
    /// For creation without arguments: the three ids stay null until something fills the fields
    /// directly.
    /// </summary>
    private GeneratorStageData()
    {
    }

    public GeneratorStageData(string generatorId, string generatorBalanceId, string generatorUnitTargetSequenceId)
    {
        _generatorId = generatorId;
        _generatorBalanceId = generatorBalanceId;
        _generatorUnitTargetSequenceId = generatorUnitTargetSequenceId;
    }

    public string generatorId => _generatorId;

    public string generatorBalanceId => _generatorBalanceId;

    public string generatorUnitTargetSequenceId => _generatorUnitTargetSequenceId;
}
