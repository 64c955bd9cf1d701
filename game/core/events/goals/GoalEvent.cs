/*
 * Base of events about one goal, which it lets go on return to the pool.
 */
namespace Veltrane;

public abstract class GoalEvent : PooledEvent
{
    public IGoal goal { get; set; } = null!;

    public override void OnReturnToPool()
    {
        goal = null!;
    }
}
