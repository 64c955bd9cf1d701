using System.Text.Json.Serialization;

namespace Veltrane;

public class GachaItem : IRandomWeighted
{
    [GuidReference(typeof(IRewardData))]
    private string _rewardId = null!;
    private int _weight;

    public GachaItem()
    {
    }

    public GachaItem(string rewardId, int weight)
    {
        _rewardId = rewardId;
        _weight = weight;
    }

    public string rewardId => _rewardId;

    public int randomWeight => _weight;

    /// <summary>What the registry held under the id when the slot was last validated.</summary>
    [JsonIgnore]
    public IReward? cachedReward { get; set; }
}
