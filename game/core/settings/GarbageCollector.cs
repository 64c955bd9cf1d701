namespace Veltrane;

/// <summary>Gives memory back where nobody notices the pause: behind loading screens.</summary>
public class GarbageCollector : Component
{
    public static GarbageCollector? Instance => ProcessState.Of<State>().Instance;

    /// <summary>While this is set, <see cref="Collect"/> does nothing: tests run side by side, and one would stop all.</summary>
    public static bool IsIdle { get => ProcessState.Of<State>().IsIdle; set => ProcessState.Of<State>().IsIdle = value; }

    public static void Collect()
    {
        if (!IsIdle)
            GC.Collect();
    }

    protected override void OnCreated() => ProcessState.Of<State>().Instance = this;

    private sealed class State
    {
        public GarbageCollector? Instance;
        public bool IsIdle;
    }
}
