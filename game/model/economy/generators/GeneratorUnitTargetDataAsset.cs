/*
 * Binds the unit target data to its interface as an asset.
 */
namespace Veltrane;

public class GeneratorUnitTargetDataAsset : StaticDataAsset<GeneratorUnitTargetData, IGeneratorUnitTargetData>;
