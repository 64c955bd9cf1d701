/*
 * Holds the settings of a timed reward: its id, the id of the reward it refers to and the wait in
 * seconds. The properties only read the private fields, so callers cannot change a value through
 * them.
 */
namespace Veltrane;

public class TimedRewardData : ITimedRewardData
{
    private string _id = null!;
    private bool _isContentSpecific;
    [GuidReference(typeof(IRewardData))]
    private string _rewardId = null!;
    private float _durationInSeconds;

    /// <summary>
    /// Leaves both ids null and the duration 0 until the fields are filled.
    /// </summary>
    public TimedRewardData()
    {
    }

    public TimedRewardData(string id, bool isContentSpecific, string rewardId, float durationInSeconds)
    {
        _id = id;
        _isContentSpecific = isContentSpecific;
        _rewardId = rewardId;
        _durationInSeconds = durationInSeconds;
    }

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public string rewardId => _rewardId;

    public float durationInSeconds => _durationInSeconds;
}

public class TimedRewardDataAsset : StaticDataAsset<TimedRewardData, ITimedRewardData>;
