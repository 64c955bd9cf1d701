/*
 * A signal without payload that the game pass is initialized, delivered as its own type only.
 */
namespace Veltrane;

public class OnGamePassInitializedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OnGamePassInitializedEvent>.Own;
}
