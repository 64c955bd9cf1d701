namespace Veltrane;

public sealed class EventPools(int poolSize = EventPools.DEFAULT_POOL_SIZE) : IEventPools
{
    public const int DEFAULT_POOL_SIZE = 2;

    private readonly Dictionary<Type, Pool> _pools = [];

    public void AddEventToPool<T>(Func<T> blueprint) where T : class, IPooledEvent
    {
        var pool = new Pool(blueprint, new Queue<IPooledEvent>(poolSize));
        _pools[typeof(T)] = pool;
        Refill(pool);
    }

    public T? GetEventFromPool<T>() where T : class, IPooledEvent
    {
        if (!_pools.TryGetValue(typeof(T), out Pool? pool)) return null;
        return (T)(pool.Spare.TryDequeue(out IPooledEvent? spare) ? spare : pool.Blueprint());
    }

    public bool ReturnEventToPool<T>(T pooledEvent) where T : IPooledEvent
    {
        pooledEvent.OnReturnToPool();
        if (!_pools.TryGetValue(pooledEvent.GetType(), out Pool? pool)) return false;
        pool.Spare.Enqueue(pooledEvent);
        return true;
    }

    public void ResetPools()
    {
        foreach (Pool pool in _pools.Values)
        {
            pool.Spare.Clear();
            pool.Spare.TrimExcess(poolSize);
            Refill(pool);
        }
    }

    private void Refill(Pool pool)
    {
        while (pool.Spare.Count < poolSize) pool.Spare.Enqueue(pool.Blueprint());
    }

    private sealed record Pool(Func<IPooledEvent> Blueprint, Queue<IPooledEvent> Spare);
}
