/*
 * Binds the generic visual asset to reward records and adds nothing.
 */
namespace Veltrane;

public class RewardVisualDataAsset : VisualDataAsset<RewardVisualData>;
