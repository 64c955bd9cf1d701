/*
 * Ties MilestoneData to the generic asset, with IMilestoneData as its interface.
 */
namespace Veltrane;

public class MilestoneDataAsset : StaticDataAsset<MilestoneData, IMilestoneData>;
