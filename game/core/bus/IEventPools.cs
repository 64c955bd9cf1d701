namespace Veltrane;

/// <summary>Spare events and actions, one pool for each concrete type.</summary>
public interface IEventPools
{
    /// <summary>Registers how an empty event of this type is made, and fills its pool.</summary>
    void AddEventToPool<T>(Func<T> blueprint) where T : class, IPooledEvent;

    /// <summary>The spare event that has waited longest, or a new one; null for a type without a blueprint.</summary>
    T? GetEventFromPool<T>() where T : class, IPooledEvent;

    /// <summary>Clears the event and keeps it, if its exact type has a pool. Says whether it was kept.</summary>
    bool ReturnEventToPool(IPooledEvent pooledEvent);

    /// <summary>Refills every pool with new events.</summary>
    void ResetPools();
}
