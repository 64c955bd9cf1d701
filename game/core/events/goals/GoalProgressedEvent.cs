/*
 * Carries a goal's progress as plain numbers; the sender sets progressionPercentage itself, since
 * nothing here works it out from the other two.
 */
namespace Veltrane;

public class GoalProgressedEvent : GoalEvent
{
    public override Type[] dispatchAs => DispatchAs<GoalProgressedEvent>.Own;

    public double currentProgression { get; set; }

    public double targetProgression { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float progressionPercentage { get; set; }

    public override void OnReturnToPool()
    {
        // The base class drops the goal, so this call must stay.
        base.OnReturnToPool();
        currentProgression = 0;
        targetProgression = 0;
        progressionPercentage = 0;
    }
}
