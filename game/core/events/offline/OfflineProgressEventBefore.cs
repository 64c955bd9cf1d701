/*
 * Carries no data of its own; its type is the whole signal.
 */
namespace Veltrane;

public class OfflineProgressEventBefore : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OfflineProgressEventBefore>.Own;
}
