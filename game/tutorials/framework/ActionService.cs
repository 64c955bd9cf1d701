/*
 * Delivers actions at once to the listeners kept for their type and target, with one private
 * object standing for the global target. Get takes an action from the resolver and empties it, the
 * caller fills it, and Dispatch applies it if it is a state action, then walks the types it names,
 * first for the global target and then for the instance. Inject has to come before Get, and
 * Cleanup drops both the listeners and the resolver.
 */
using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

public class ActionService : IActionService
{
    private static readonly object GLOBAL_OBJECT = new();

    /// <summary>
    /// The operands are swapped, so 1000 sorts before 0 and walking the keys goes from high to low
    /// priority.
    /// </summary>
    private readonly Comparer<int> _comparer = Comparer<int>.Create((x, y) => y.CompareTo(x));
    /// <summary>
    /// Targets are matched by their own Equals. Each delegate chains the listeners of one priority
    /// in the order they subscribed.
    /// </summary>
    private readonly Dictionary<(Type Action, object Target), SortedList<int, Delegate>> _delegates = [];
    private IActionResolver? _resolver;

    public void Inject(IResolver resolver) => _resolver = resolver.Resolve<IActionResolver>();

    public void Initialize(Action<IService>? callback = null) => callback?.Invoke(this);

    public void Cleanup()
    {
        _delegates.Clear();
        _resolver = null;
    }

    public T Get<T>() where T : class, IAction
    {
        // The resolver's null for an unbound action becomes an exception here, and so does a call
        // before Inject or after Cleanup.
        T action = _resolver?.Resolve<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} to dispatch");
        action.ResetAction();
        return action;
    }

    public void Subscribe<T>(Action<T> listener, int priority) where T : class, IAction => Subscribe(listener, GLOBAL_OBJECT, priority);

    public void Subscribe<T>(Action<T> listener, object instance, int priority) where T : class, IAction
    {
        if (instance is null)
        {
            Log.Error("Tried to Subscribe to a null instance. No subscription was registered. Either pass a non null instance or globally Subscribe.");
            return;
        }
        if (!_delegates.TryGetValue((typeof(T), instance), out SortedList<int, Delegate>? chains))
            _delegates[(typeof(T), instance)] = chains = new SortedList<int, Delegate>(_comparer);
        // Combine takes a missing chain as empty. A listener that is added twice at one priority
        // runs twice.
        chains[priority] = Delegate.Combine(chains.GetValueOrDefault(priority), listener);
    }

    public void Unsubscribe<T>(Action<T> listener) where T : class, IAction => Unsubscribe(listener, GLOBAL_OBJECT);

    public void Unsubscribe<T>(Action<T> listener, object instance) where T : class, IAction
    {
        if (instance is null)
        {
            Log.Warning("Tried to Unsubscribe to a null instance. Either pass a non null instance or Unsubscribe globally.");
            return;
        }
        if (!_delegates.TryGetValue((typeof(T), instance), out SortedList<int, Delegate>? chains)) return;
        // Takes one entry of the listener out of every priority: subscribed twice at 500 and once
        // at 250, it stays once at 500. The keys are copied because the loop removes some.
        foreach (int priority in chains.Keys.ToArray())
        {
            if (Delegate.Remove(chains[priority], listener) is { } rest) chains[priority] = rest;
            else chains.Remove(priority);
        }
        // An empty entry would keep holding on to its target.
        if (chains.Count == 0) _delegates.Remove((typeof(T), instance));
    }

    public void Dispatch<T>() where T : class, IAction => Dispatch(Get<T>(), GLOBAL_OBJECT);

    public void Dispatch<T>(object instance) where T : class, IAction => Dispatch(Get<T>(), instance);

    public void Dispatch<T>(T actionTrigger) where T : class, IAction => Dispatch(actionTrigger, GLOBAL_OBJECT);

    public void Dispatch<T>(T actionTrigger, object instance) where T : class, IAction
    {
        if (instance is null)
        {
            Log.Error("Tried to Dispatch to a null instance. Either pass a non null instance or Dispatch globally.");
            return;
        }
        (actionTrigger as IStateAction)?.Apply();
        DispatchListener(actionTrigger, GLOBAL_OBJECT);
        // Without this test a global dispatch would reach its listeners twice.
        if (instance != GLOBAL_OBJECT) DispatchListener(actionTrigger, instance);
    }

    private void DispatchListener<T>(T actionTrigger, object instance) where T : class, IAction
    {
        foreach (Type type in actionTrigger.typesToDispatchAs)
        {
            if (!_delegates.TryGetValue((type, instance), out SortedList<int, Delegate>? chains)) continue;
            // Listeners may come and go meanwhile.
            foreach (int priority in chains.Keys.ToArray())
            {
                // Looked up again because an earlier listener may have emptied this priority. A
                // listener added at a copied priority still to come is heard in this round, one at
                // a new priority is not.
                if (chains.TryGetValue(priority, out Delegate? chain)) InvokeListener(actionTrigger, chain as Action<T>);
            }
        }
    }

    /// <summary>
    /// A family's listener fits the caller's cast because Action is contravariant. If T is broader
    /// than the subscribed type, the cast gives null, which is logged without ending the dispatch.
    /// </summary>
    private static void InvokeListener<T>(T actionTrigger, Action<T>? listener)
    {
        if (listener is null) Log.Error("Null listener cannot be notified.");
        else listener(actionTrigger);
    }
}
