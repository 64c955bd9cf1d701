namespace Veltrane;

/// <summary>Registered with the bus, though nobody queues it or listens.</summary>
public class LoadEventAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<LoadEventAction>.Own;

    public void Do()
    {
    }
}
