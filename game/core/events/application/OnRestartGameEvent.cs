/*
 * A signal without payload about restarting the game, delivered as its own type only.
 */
namespace Veltrane;

public class OnRestartGameEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OnRestartGameEvent>.Own;
}
