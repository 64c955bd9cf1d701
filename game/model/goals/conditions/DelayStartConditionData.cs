/*
 * Supplies the delay and the window, both in seconds, that a DelayStartCondition adds to the start
 * of the event. A delay of 7200 with a window of 3600 opens about two hours after the start and
 * closes about an hour later.
 */
namespace Veltrane;

public interface IDelayStartConditionData : IConditionData
{
    float StartDelayInSeconds { get; }

    /// <summary>0 for a condition that stays met.</summary>
    float AvailabilityWindowInSeconds { get; }
}

public class DelayStartConditionData : ConditionData, IDelayStartConditionData
{
    private float _startDelayInSeconds;
    private float _availabilityWindowInSeconds;

    public float StartDelayInSeconds => _startDelayInSeconds;

    public float AvailabilityWindowInSeconds => _availabilityWindowInSeconds;

    public override ICondition CreateCondition() => new DelayStartCondition(this, ConditionSaveData);
}

public class DelayStartConditionDataAsset : ConditionDataAsset<DelayStartConditionData>;
