/*
 * Carries a progress value, zeroed on return to the pool before reuse.
 */
namespace Veltrane;

public class PlotpointLoadProgressEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<PlotpointLoadProgressEvent>.Own;

    public float progress { get; set; }

    public override void OnReturnToPool() => progress = 0;
}
