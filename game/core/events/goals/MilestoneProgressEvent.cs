/*
 * Carries a milestone with its current and target progress and a difference, which the sender
 * supplies; nothing here derives it from the others.
 */
namespace Veltrane;

public class MilestoneProgressEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<MilestoneProgressEvent>.Own;

    public IMilestone milestone { get; set; } = null!;

    public double currentProgression { get; set; }

    public double targetProgression { get; set; }

    public double difference { get; set; }

    public override void OnReturnToPool()
    {
        milestone = null!;
        currentProgression = 0;
        targetProgression = 0;
    }
}
