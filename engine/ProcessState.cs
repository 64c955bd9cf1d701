using System.Collections.Concurrent;

namespace Lantern;

/// <summary>
/// Holds everything that the program keeps in mutable statics. Each start of a host replaces it,
/// so that "quit, start again" works inside one process. It follows the flow of calls and awaits, so tests can run side by side.
/// </summary>
public sealed class ProcessState
{
    private static readonly AsyncLocal<ProcessState?> OfThisFlow = new();

    /// <summary>For code that runs before any host, or on a thread that the system started.</summary>
    private static readonly ProcessState OfNobody = new();

    private readonly ConcurrentDictionary<Type, object> _parts = new();

    public static ProcessState Current
    {
        get => OfThisFlow.Value ?? OfNobody;
        internal set => OfThisFlow.Value = value;
    }

    /// <summary>The part of the current state with this type, made on first use.</summary>
    public static T Of<T>() where T : class, new() =>
        (T)Current._parts.GetOrAdd(typeof(T), static _ => new T());

    /// <summary>Puts a part in place of the one that exists, or none.</summary>
    public static void Set<T>(T part) where T : class => Current._parts[typeof(T)] = part;

    /// <summary>The part with this type if there is one; it isn't made.</summary>
    public static T? Find<T>() where T : class => (T?)Current._parts.GetValueOrDefault(typeof(T));

    /// <summary>Forgets all state: the next use of any part makes it anew.</summary>
    public static void Reset() => Current = new ProcessState();
}
