namespace Veltrane;

/// <summary>Listeners on the bus that leave it together, when their owner says so. A component has <see cref="Listening"/>.</summary>
public sealed class Subscriptions
{
    private readonly List<Action> _unsubscribe = [];

    /// <summary>Listens until <see cref="Clear"/>: to all events of the type, or to those addressed to the instance.</summary>
    public void Add<T>(IEventManager bus, EventHandler<T> listener, object? instance = null) where T : IEvent =>
        _unsubscribe.Add(bus.SubscribeEventListener(listener, instance));

    public void Clear()
    {
        foreach (Action unsubscribe in _unsubscribe) unsubscribe();
        _unsubscribe.Clear();
    }
}
