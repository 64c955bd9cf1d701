namespace Quarn.Framework;

/// <summary>
/// The tutorials' bus. It delivers at once: to global listeners before those of the instance, higher priorities first.
/// A listener that fails ends the dispatch.
/// </summary>
public interface IActionService : IService
{
    void Subscribe<T>(Action<T> listener, int priority) where T : class, IAction;

    void Subscribe<T>(Action<T> listener, object instance, int priority) where T : class, IAction;

    void Unsubscribe<T>(Action<T> listener) where T : class, IAction;

    void Unsubscribe<T>(Action<T> listener, object instance) where T : class, IAction;

    void Dispatch<T>() where T : class, IAction;

    void Dispatch<T>(object instance) where T : class, IAction;

    void Dispatch<T>(T actionTrigger) where T : class, IAction;

    void Dispatch<T>(T actionTrigger, object instance) where T : class, IAction;

    /// <summary>The one action of this type, emptied.</summary>
    T Get<T>() where T : class, IAction;
}

public static class ListenerPriority
{
    public const int LOWEST = 0, LOW = 250, MEDIUM = 500, HIGH = 750, HIGHEST = 1000;
}
