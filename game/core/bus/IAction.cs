namespace Veltrane;

/// <summary>A command: it changes the model when the bus reaches it, and its listeners hear of it afterwards.</summary>
public interface IAction : IPooledEvent
{
    void Do();
}
