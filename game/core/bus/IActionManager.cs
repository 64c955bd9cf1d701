namespace Veltrane;

public delegate void OnActionQueueEmpty();

/// <summary>The model's bus with its commands.</summary>
public interface IActionManager : IEventManager
{
    /// <summary>Raised each time the queue has run empty.</summary>
    event OnActionQueueEmpty? onActionQueueEmpty;

    bool isActionQueueEmpty { get; }

    /// <summary>As <see cref="IEventManager.QueueEvent"/>; the action runs before its listeners hear of it.</summary>
    void QueueAction(IAction action, object? instance = null);

    /// <summary>An empty action to load and queue.</summary>
    T GetAction<T>() where T : class, IAction;
}
