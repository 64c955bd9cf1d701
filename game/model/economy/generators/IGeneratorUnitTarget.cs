/*
 * Wraps the data of one unit target, fixed at construction, for the sequence.
 */
namespace Veltrane;

public interface IGeneratorUnitTarget
{
    IGeneratorUnitTargetData generatorUnitTargetData { get; }
}

public class GeneratorUnitTarget(IGeneratorUnitTargetData data) : IGeneratorUnitTarget
{
    public IGeneratorUnitTargetData generatorUnitTargetData { get; } = data;
}
