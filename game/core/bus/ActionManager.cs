using System.Runtime.CompilerServices;

namespace Veltrane;

/// <summary>
/// The model's bus. Events and actions wait in one queue and are delivered one at a time;
/// what a listener queues meanwhile follows behind.
/// </summary>
public sealed class ActionManager(EventPools eventPools) : IActionManager, IService
{
    private readonly Queue<Delivery> _eventQueue = new();
    private readonly Dictionary<Type, EventChain> _globalDelegates = [];
    // The same event mostly comes several times in a row.
    private EventChain? _latest;
    // Listeners of an instance never keep it alive: those of a stage that is over go with it.
    private readonly Dictionary<Type, ConditionalWeakTable<object, EventChain>> _instancedDelegates = [];

    public event OnActionQueueEmpty? onActionQueueEmpty;

    public bool isActionQueueEmpty => _eventQueue.Count == 0;

    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    /// <summary>Forgets queue and global listeners. Those that follow one instance stay.</summary>
    public void Cleanup()
    {
        eventPools.ResetPools();
        _globalDelegates.Clear();
        _latest = null;
        _eventQueue.Clear();
    }

    public Action SubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent
    {
        EventChain chain = FindChain(typeof(T), instance) ?? AddChain<T>(instance);
        ((EventChain<T>)chain).Add(listener);
        return () => UnsubscribeEventListener(listener, instance);
    }

    public void SubscribeOnce<T>(EventHandler<T> listener, object? instance = null) where T : IEvent
    {
        SubscribeEventListener<T>(HearOnce, instance);

        void HearOnce(T eventObject)
        {
            UnsubscribeEventListener<T>(HearOnce, instance);
            listener(eventObject);
        }
    }

    public void UnsubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent =>
        ((EventChain<T>?)FindChain(typeof(T), instance))?.Remove(listener);

    public void QueueEvent(IPooledEvent eventTrigger, object? instance = null)
    {
        _eventQueue.Enqueue(new Delivery(eventTrigger, instance));
        if (_eventQueue.Count == 1) ProcessNext();
    }

    public void QueueAction(IAction action, object? instance = null) => QueueEvent(action, instance);

    public T GetEvent<T>() where T : class, IPooledEvent => eventPools.GetEventFromPool<T>()!;

    public T GetAction<T>() where T : class, IAction => GetEvent<T>();

    public void DispatchEventImmediate(IEvent eventTrigger, object? instance = null) =>
        FireEvent(eventTrigger, instance);

    private void ProcessNext()
    {
        // The head stays in the queue while it runs: that is what makes later events wait.
        while (_eventQueue.TryPeek(out Delivery head))
        {
            if (head.Event is IAction action && !TryDo(action)) return;
            FireEvent(head.Event, head.Instance);
            // A listener may have cleaned up the bus and left nothing to remove.
            _eventQueue.TryDequeue(out _);
            ReturnToPool(head.Event);
        }
        onActionQueueEmpty?.Invoke();
    }

    private void ReturnToPool(IPooledEvent delivered)
    {
        try
        {
            eventPools.ReturnEventToPool(delivered);
        }
        catch (Exception exception)
        {
            // Those behind it would wait for ever.
            Debug.LogException(exception);
        }
    }

    private bool TryDo(IAction action)
    {
        try
        {
            action.Do();
            return true;
        }
        catch (Exception exception)
        {
            // What was queued behind relied on this action.
            _eventQueue.Clear();
            Debug.LogException(exception);
            this.SendException(action, exception);
            return false;
        }
    }

    private void FireEvent(IEvent eventObject, object? instance)
    {
        Type[] types = eventObject.dispatchAs;
        foreach (Type type in types)
        {
            if (_latest?.Type == type) Invoke(_latest, eventObject);
            else if (_globalDelegates.TryGetValue(type, out EventChain? chain)) Invoke(_latest = chain, eventObject);
        }
        if (instance is null) return;
        foreach (Type type in types)
        {
            if (FindChain(type, instance) is { } chain) Invoke(chain, eventObject);
        }
    }

    private static void Invoke(EventChain chain, IEvent eventObject)
    {
        try
        {
            chain.Invoke(eventObject);
        }
        catch (Exception exception)
        {
            Debug.LogError("Exception caught in Veltrane Event!");
            Debug.LogException(exception);
        }
    }

    private EventChain? FindChain(Type type, object? instance)
    {
        EventChain? chain = null;
        if (instance is null) _globalDelegates.TryGetValue(type, out chain);
        else if (_instancedDelegates.TryGetValue(type, out ConditionalWeakTable<object, EventChain>? chains))
            chains.TryGetValue(instance, out chain);
        return chain;
    }

    private EventChain<T> AddChain<T>(object? instance) where T : IEvent
    {
        var chain = new EventChain<T>();
        if (instance is null) _globalDelegates.Add(typeof(T), chain);
        else
        {
            if (!_instancedDelegates.TryGetValue(typeof(T), out ConditionalWeakTable<object, EventChain>? chains))
                _instancedDelegates[typeof(T)] = chains = [];
            chains.Add(instance, chain);
        }
        return chain;
    }

    private readonly record struct Delivery(IPooledEvent Event, object? Instance);
}
