namespace Veltrane;

/// <summary>The listeners of one owner on the bus, which leave it together.</summary>
public sealed class Subscriptions
{
    private readonly List<Action> _unsubscribe = [];

    public bool IsEmpty => _unsubscribe.Count == 0;

    /// <summary>Listens until <see cref="Clear"/>: to all events of the type, or to those addressed to the instance.</summary>
    public void Add<T>(IEventManager bus, EventHandler<T> listener, object? instance = null) where T : IEvent =>
        _unsubscribe.Add(bus.SubscribeEventListener(listener, instance));

    public void Clear()
    {
        foreach (Action unsubscribe in _unsubscribe) unsubscribe();
        _unsubscribe.Clear();
    }
}
