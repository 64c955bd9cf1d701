namespace Lantern;

/// <summary>
/// A list of listeners. One that fails is logged and stops no other. Listeners may change the list while it is being
/// invoked: that counts from the next time on. Templates bind handlers to members of this type.
/// </summary>
public sealed class Signal
{
    private Action[] _listeners = [];

    public int Count => _listeners.Length;

    public void Add(Action listener) => _listeners = [.. _listeners, listener];

    /// <summary>Takes the listener away, however often it was added.</summary>
    public void Remove(Action listener) => _listeners = Array.FindAll(_listeners, other => other != listener);

    public void Clear() => _listeners = [];

    public void Invoke()
    {
        foreach (Action listener in _listeners)
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{listener.Target?.GetType().Name}.{listener.Method.Name}");
            }
        }
    }
}

/// <summary>A <see cref="Signal"/> that tells its listeners a value.</summary>
public sealed class Signal<T>
{
    private Action<T>[] _listeners = [];

    public void Add(Action<T> listener) => _listeners = [.. _listeners, listener];

    /// <summary>Takes the listener away, however often it was added.</summary>
    public void Remove(Action<T> listener) => _listeners = Array.FindAll(_listeners, other => other != listener);

    public void Invoke(T value)
    {
        foreach (Action<T> listener in _listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{listener.Target?.GetType().Name}.{listener.Method.Name}");
            }
        }
    }
}
