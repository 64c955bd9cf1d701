/*
 * Pairs one current manager with its handlers through state kept per pair of types. A handler that
 * registers while a manager is present is handed over at once; otherwise it waits in a list that
 * the next RegisterManager empties. Either way Hand registers it first and then has its settings
 * applied.
 */
namespace Vuxo.ManagerHandlerContract;

/// <summary>Brings a manager and its handlers together, whichever of them comes first.</summary>
public static class ManagerContract<TManager, THandler>
    where TManager : class, IGenericManager<THandler>
{
    private static State Current => ProcessState.Of<State>();

    public static TManager? GetManager() => Current.Manager;

    /// <summary>Takes the place of an earlier manager, and gets the handlers that have waited.</summary>
    public static void RegisterManager(TManager manager)
    {
        // Set before the loop, so that a handler registering meanwhile goes straight to the
        // manager and doesn't change the list being walked.
        Current.Manager = manager;
        foreach (THandler handler in Current.PendingHandlers) Hand(handler, manager);
        Current.PendingHandlers.Clear();
    }

    public static void UnregisterManager(TManager manager)
    {
        // An earlier manager that leaves late doesn't remove its successor.
        if (Current.Manager == manager) Current.Manager = null;
    }

    public static void RegisterHandler(THandler handler)
    {
        if (Current.Manager is { } manager) Hand(handler, manager);
        else Current.PendingHandlers.Add(handler);
    }

    public static void UnregisterHandler(THandler handler)
    {
        Current.PendingHandlers.Remove(handler);
        Current.Manager?.UnregisterHandler(handler);
    }

    private static void Hand(THandler handler, TManager manager)
    {
        manager.RegisterHandler(handler);
        manager.ApplySettingsTo(handler);
    }

    private sealed class State
    {
        public readonly List<THandler> PendingHandlers = [];
        public TManager? Manager;
    }
}
