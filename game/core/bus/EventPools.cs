/*
 * Keeps one queue of spare events for each concrete type, so publishers can reuse objects. A type
 * must be registered with its blueprint first; then events are taken, filled, published and
 * returned. The pool size is a refill level, not a cap: with size 2, taking three events makes one
 * new, and returning all three leaves three spares until a reset.
 */
using System.Diagnostics.CodeAnalysis;

namespace Veltrane;

public sealed class EventPools(int poolSize = EventPools.DEFAULT_POOL_SIZE) : IEventPools
{
    public const int DEFAULT_POOL_SIZE = 2;

    private readonly Dictionary<Type, Pool> _pools = [];
    private Pool? _latest;

    public void AddEventToPool<T>(Func<T> blueprint) where T : class, IPooledEvent
    {
        var pool = new Pool(typeof(T), blueprint, new Queue<Spare>(poolSize));
        _pools[typeof(T)] = pool;
        // The remembered pool may be the one just replaced; its type would still match, so lookups
        // would go on using the old blueprint.
        _latest = null;
        Refill(pool);
    }

    public T? GetEventFromPool<T>() where T : class, IPooledEvent
    {
        if (!TryFind(typeof(T), out Pool? pool)) return null;
        return (T)(pool.Spare.TryDequeue(out Spare spare) ? spare.Event : pool.Blueprint());
    }

    public bool ReturnEventToPool(IPooledEvent pooledEvent)
    {
        // Clearing comes before the lookup, so the event is emptied even when the result is false.
        pooledEvent.OnReturnToPool();
        if (!TryFind(pooledEvent.GetType(), out Pool? pool)) return false;
        pool.Spare.Enqueue(new Spare(pooledEvent));
        return true;
    }

    public void ResetPools()
    {
        foreach (Pool pool in _pools.Values)
        {
            pool.Spare.Clear();
            // Gives back room that extra returns made the queue grow into. It must follow Clear,
            // because a capacity below the count throws.
            pool.Spare.TrimExcess(poolSize);
            Refill(pool);
        }
    }

    // An event is mostly taken and returned before another type has its turn.
    private bool TryFind(Type type, [NotNullWhen(true)] out Pool? pool)
    {
        // With no pool remembered yet, the comparison with null is false and the dictionary
        // decides.
        pool = _latest;
        if (pool?.Type == type) return true;
        if (!_pools.TryGetValue(type, out pool)) return false;
        _latest = pool;
        return true;
    }

    private void Refill(Pool pool)
    {
        while (pool.Spare.Count < poolSize) pool.Spare.Enqueue(new Spare(pool.Blueprint()));
    }

    // An array of an interface would check the type of whatever is put into it.
    private readonly record struct Spare(IPooledEvent Event);

    private sealed record Pool(Type Type, Func<IPooledEvent> Blueprint, Queue<Spare> Spare);
}
