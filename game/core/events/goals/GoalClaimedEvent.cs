/*
 * Carries a goal and a stage to the listeners for GoalClaimedEvent.
 */
namespace Veltrane;

public class GoalClaimedEvent : GoalEvent
{
    public override Type[] dispatchAs => DispatchAs<GoalClaimedEvent>.Own;

    public IStage stage { get; set; } = null!;
}
