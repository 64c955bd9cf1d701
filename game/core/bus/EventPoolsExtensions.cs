namespace Veltrane;

public static class EventPoolsExtensions
{
    /// <summary>Registers an event that needs no services.</summary>
    public static void Add<T>(this IEventPools pools) where T : class, IPooledEvent, new() => pools.AddEventToPool(static () => new T());
}
