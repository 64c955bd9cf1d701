/*
 * Hands listeners the static data that was added, as one array whose reference is dropped on
 * return.
 */
namespace Veltrane;

public class StaticDataAddedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<StaticDataAddedEvent>.Own;

    public IStaticData[] data { get; set; } = null!;

    public override void OnReturnToPool()
    {
        data = null!;
    }
}
