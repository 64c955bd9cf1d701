namespace Veltrane;

/// <summary>
/// The model's bus. Events and actions wait in one queue and are delivered one at a time;
/// what a listener queues meanwhile follows behind.
/// </summary>
public sealed class ActionManager(IEventPools eventPools) : IActionManager, IService
{
    private readonly Queue<Delivery> _eventQueue = new();
    private readonly Dictionary<Type, EventChain> _globalDelegates = [];
    private readonly Dictionary<Type, Dictionary<object, EventChain>> _instancedDelegates = [];

    public event OnActionQueueEmpty? onActionQueueEmpty;

    public bool isActionQueueEmpty => _eventQueue.Count == 0;

    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    /// <summary>Forgets queue and global listeners. Those that follow one instance stay.</summary>
    public void Cleanup()
    {
        eventPools.ResetPools();
        _globalDelegates.Clear();
        _eventQueue.Clear();
    }

    public Action SubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent
    {
        if (instance is null) AddTo(_globalDelegates, typeof(T), listener);
        else
        {
            if (!_instancedDelegates.TryGetValue(typeof(T), out Dictionary<object, EventChain>? chains))
                _instancedDelegates[typeof(T)] = chains = new(ReferenceEqualityComparer.Instance);
            AddTo(chains, instance, listener);
        }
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

    public void UnsubscribeEventListener<T>(EventHandler<T> listener, object? instance = null) where T : IEvent
    {
        if (instance is null) RemoveFrom(_globalDelegates, typeof(T), listener);
        else if (_instancedDelegates.TryGetValue(typeof(T), out Dictionary<object, EventChain>? chains))
            RemoveFrom(chains, instance, listener);
    }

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
            eventPools.ReturnEventToPool(head.Event);
        }
        onActionQueueEmpty?.Invoke();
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
            Debug.LogException(exception, 3);
            this.SendException(action, exception);
            return false;
        }
    }

    private void FireEvent(IEvent eventObject, object? instance)
    {
        Type[] types = eventObject.dispatchAs;
        foreach (Type type in types)
        {
            if (_globalDelegates.TryGetValue(type, out EventChain? chain)) Invoke(chain, eventObject);
        }
        if (instance is null) return;
        foreach (Type type in types)
        {
            if (_instancedDelegates.TryGetValue(type, out Dictionary<object, EventChain>? chains)
                && chains.TryGetValue(instance, out EventChain? chain)) Invoke(chain, eventObject);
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
            Debug.LogException(exception, 3);
        }
    }

    private static void AddTo<TKey, T>(Dictionary<TKey, EventChain> chains, TKey key, EventHandler<T> listener)
        where TKey : notnull where T : IEvent
    {
        if (!chains.TryGetValue(key, out EventChain? chain)) chains[key] = chain = new EventChain<T>();
        ((EventChain<T>)chain).Add(listener);
    }

    private static void RemoveFrom<TKey, T>(Dictionary<TKey, EventChain> chains, TKey key, EventHandler<T> listener)
        where TKey : notnull where T : IEvent
    {
        if (!chains.TryGetValue(key, out EventChain? chain)) return;
        ((EventChain<T>)chain).Remove(listener);
        // An emptied chain must not keep the entity it belonged to alive.
        if (chain.IsEmpty) chains.Remove(key);
    }

    private readonly record struct Delivery(IPooledEvent Event, object? Instance);
}
