namespace Veltrane;

/// <summary>The base of events whose payload, if any, may stay until the next publisher replaces it.</summary>
public abstract class PooledEvent : IPooledEvent
{
    public abstract Type[] dispatchAs { get; }

    public virtual void OnReturnToPool()
    {
    }
}
