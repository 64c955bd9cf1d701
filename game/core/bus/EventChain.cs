namespace Veltrane;

/// <summary>The listeners of one event type, in the order they subscribed.</summary>
internal abstract class EventChain(Type type)
{
    public Type Type { get; } = type;

    public abstract void Invoke(IEvent eventObject);
}

/// <summary>
/// A multicast delegate is immutable, so an event that is being delivered reaches exactly
/// the listeners that were there when its delivery began.
/// </summary>
internal sealed class EventChain<T>() : EventChain(typeof(T)) where T : IEvent
{
    private EventHandler<T>? _listeners;

    public void Add(EventHandler<T> listener) => _listeners += listener;

    /// <summary>Takes out the equal listener that was added last.</summary>
    public void Remove(EventHandler<T> listener) => _listeners -= listener;

    public override void Invoke(IEvent eventObject) => _listeners?.Invoke((T)eventObject);
}
