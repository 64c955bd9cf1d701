/*
 * Hands listeners the visual data that was added, as one array whose reference is dropped on
 * return.
 */
namespace Veltrane;

public class VisualDataAddedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<VisualDataAddedEvent>.Own;

    public IVisualData[] visualData { get; set; } = null!;

    public override void OnReturnToPool()
    {
        visualData = null!;
    }
}
