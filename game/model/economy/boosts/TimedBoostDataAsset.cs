/*
 * Closes the generic data asset over TimedBoostData and its interface.
 */
namespace Veltrane;

public class TimedBoostDataAsset : StaticDataAsset<TimedBoostData, ITimedBoostData>;
