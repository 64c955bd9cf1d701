namespace Veltrane;

/// <summary>How components hear of the model. They leave the bus by themselves.</summary>
public static class Listening
{
    /// <summary>Listens until the component is destroyed, also while it is hidden.</summary>
    public static void Listen<T>(this Component owner, IEventManager bus, EventHandler<T> listener, object? instance = null) where T : IEvent =>
        owner.UntilDestroyed(bus.SubscribeEventListener(listener, instance));

    /// <summary>Listens until the component is next disabled. Called each time that it is enabled.</summary>
    public static void ListenWhileEnabled<T>(this Component owner, IEventManager bus, EventHandler<T> listener, object? instance = null) where T : IEvent =>
        owner.UntilDisabled(bus.SubscribeEventListener(listener, instance));
}
