namespace Veltrane;

public delegate void EventHandler<in T>(T eventObject);

/// <summary>The listeners' and publishers' side of the model's bus.</summary>
public interface IEventManager
{
    /// <summary>
    /// Adds a listener for events of this type: all of them, or only those addressed to <paramref name="instance"/>.
    /// Returns a function that removes it again; a component has <see cref="Listening"/>. A listener added twice hears each event twice.
    /// </summary>
    Action SubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent;

    /// <summary>Adds a listener that is removed as it hears its first event.</summary>
    void SubscribeOnce<T>(EventHandler<T> listener, object? instance = null) where T : IEvent;

    void UnsubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent;

    /// <summary>
    /// Delivers the event after everything queued before it, then returns it to its pool.
    /// On an idle bus that has happened when this returns.
    /// </summary>
    void QueueEvent(IPooledEvent eventTrigger, object? instance = null);

    /// <summary>An empty event to fill and publish; null for the few types that have no blueprint.</summary>
    T GetEvent<T>() where T : class, IPooledEvent;

    /// <summary>Tells the listeners at once, past the queue. Never runs an action, never returns the event to its pool.</summary>
    void DispatchEventImmediate(IEvent eventTrigger, object? instance = null);
}
