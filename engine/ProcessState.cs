using System.Collections.Concurrent;

namespace Lantern;

/// <summary>
/// Holds everything that the program keeps in mutable statics. Each start of a host replaces it,
/// so that "quit, start again" works inside one process.
/// </summary>
public sealed class ProcessState
{
    private readonly ConcurrentDictionary<Type, object> _parts = new();

    public static ProcessState Current { get; private set; } = new();

    /// <summary>The part of the current state with this type, made on first use.</summary>
    public static T Of<T>() where T : class, new() =>
        (T)Current._parts.GetOrAdd(typeof(T), static _ => new T());

    /// <summary>Puts a part in place of the one that exists, or none.</summary>
    public static void Set<T>(T part) where T : class => Current._parts[typeof(T)] = part;

    /// <summary>Forgets all state: the next use of any part makes it anew.</summary>
    public static void Reset() => Current = new ProcessState();
}
