/*
 * Closes the generic data asset over BoostData and its interface.
 */
namespace Veltrane;

public class BoostDataAsset : StaticDataAsset<BoostData, IBoostData>;
