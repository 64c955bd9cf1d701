/*
 * Closes the generic asset class over AscensionRewardData, which fills both type parameters.
 */
namespace Veltrane;

public class AscensionRewardDataAsset : StaticDataAsset<AscensionRewardData, AscensionRewardData>;
