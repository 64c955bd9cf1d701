namespace Veltrane;

/// <summary>Registered with the bus, though nobody queues it or listens.</summary>
public class UnloadEventAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<UnloadEventAction>.Own;

    public void Do()
    {
    }
}
