/*
 * Describes a reward by a least amount and two multipliers that bound its draw.
 */
namespace Veltrane;

public interface IDynamicRangeRewardData : IRewardData
{
    double min { get; }

    double minRangeMultiplier { get; }

    double maxRangeMultiplier { get; }
}
