/*
 * Adds two limits in seconds to a plain boost definition: what one extension gives and the most
 * that may be left, which TimedBoost applies when it moves its end time. The saved record is still
 * found by the base class.
 */
namespace Veltrane;

[Serializable]
public class TimedBoostData : BoostData, ITimedBoostData
{
    private int _duration;
    private int _maxDuration;
    private TimedBoostExtendedData _timedBoostExtendedData = new();

    public TimedBoostData()
    {
    }

    public TimedBoostData(string id, ModifierData[] modifierDatas, bool isContentSpecific, int duration, int maxDuration)
        : base(id, modifierDatas, isContentSpecific)
    {
        _duration = duration;
        _maxDuration = maxDuration;
    }

    public TimedBoostData(TimedBoostData other) : base(other)
    {
        _duration = other._duration;
        _maxDuration = other._maxDuration;
    }

    public int duration => _duration;
    public int maxDuration => _maxDuration;
    public override BoostExtendedData boostExtendedData => _timedBoostExtendedData;

    /// <summary>
    /// The new boost has no timer service yet: TimedBoost.Load must run before its remaining time
    /// is read or it is switched off.
    /// </summary>
    public override IBoost CreateBoost(IModifierManager modifierManager, IActionManager actionManager) =>
        new TimedBoost(this, LoadSave(), modifierManager, actionManager);
}
