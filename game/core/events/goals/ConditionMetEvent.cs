/*
 * Tells listeners which condition was met; the reference is dropped on return, so they must not
 * read it from the event later.
 */
namespace Veltrane;

public class ConditionMetEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<ConditionMetEvent>.Own;

    public ICondition condition { get; set; } = null!;

    public override void OnReturnToPool()
    {
        condition = null!;
    }
}
