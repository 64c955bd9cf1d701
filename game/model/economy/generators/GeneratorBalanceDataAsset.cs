/*
 * Binds the balance data to its read interface as an asset.
 */
namespace Veltrane;

public class GeneratorBalanceDataAsset : StaticDataAsset<GeneratorBalanceData, IGeneratorBalanceData>;
