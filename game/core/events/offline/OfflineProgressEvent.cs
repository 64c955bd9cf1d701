/*
 * Carries the time spent offline together with the inherited timer listeners.
 */
namespace Veltrane;

public class OfflineProgressEvent : OfflineEvent
{
    public override Type[] dispatchAs => DispatchAs<OfflineProgressEvent>.Own;

    /// <summary>In milliseconds.</summary>
    public long timeOffline { get; set; }

    public override void OnReturnToPool()
    {
        // Releases the listener array, which the base class holds.
        base.OnReturnToPool();
        timeOffline = 0;
    }
}
