/*
 * Ties reward ids to the ascension power they require; a default value has null ids, which
 * GrantAscendRewardsAction.GetRewardIds replaces with an empty array.
 */
namespace Veltrane;

public struct AscensionRewardGroup(double ascendPowerRequired, string[] rewardIds)
{
    private double _ascendPowerRequired = ascendPowerRequired;

    [GuidReference(typeof(IRewardData))]
    private string[] _rewardIds = rewardIds;

    public readonly double ascendPowerRequired => _ascendPowerRequired;

    public readonly string[] rewardIds => _rewardIds;
}
