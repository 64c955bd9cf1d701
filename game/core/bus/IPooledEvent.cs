namespace Veltrane;

/// <summary>An event that is used again: only these can wait in the queue of the bus.</summary>
public interface IPooledEvent : IEvent
{
    /// <summary>Clears the payload, so that the next publisher finds it empty.</summary>
    void OnReturnToPool();
}
