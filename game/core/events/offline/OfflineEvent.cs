/*
 * Base for offline events that carry timer listeners, released on return to the pool.
 */
namespace Veltrane;

public abstract class OfflineEvent : PooledEvent
{
    public ITimerListener[] timerListeners { get; set; } = null!;

    public override void OnReturnToPool()
    {
        timerListeners = null!;
    }
}
