/*
 * Carries skipped time in seconds, whereas OfflineProgressEvent counts in milliseconds, so convert
 * between them.
 */
namespace Veltrane;

public class TimeSkipEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<TimeSkipEvent>.Own;

    /// <summary>In seconds.</summary>
    public double TimeSkipped { get; set; }

    public override void OnReturnToPool()
    {
        TimeSkipped = 0;
    }
}
