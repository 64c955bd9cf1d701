/*
 * Carries a finished milestone, its index and the surplus progress. It derives from PooledEvent
 * directly, so it clears the milestone itself.
 */
namespace Veltrane;

public class MilestoneCompleteEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<MilestoneCompleteEvent>.Own;

    public IMilestone milestone { get; set; } = null!;

    public int milestoneIndex { get; set; }

    /// <summary>What was earned beyond the milestone.</summary>
    public double extraProgress { get; set; }

    public override void OnReturnToPool()
    {
        milestone = null!;
        milestoneIndex = 0;
        extraProgress = 0;
    }
}
