/*
 * Reports claimed event rewards by the content's id rather than the content object; the id is null
 * after a return.
 */
namespace Veltrane;

public class EventRewardsClaimedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<EventRewardsClaimedEvent>.Own;

    public string contentId { get; set; } = null!;

    public override void OnReturnToPool()
    {
        contentId = null!;
    }
}
