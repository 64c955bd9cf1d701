namespace Veltrane;

/// <summary>Gives memory back where nobody notices the pause: behind loading screens.</summary>
public class GarbageCollector : Component
{
    public static GarbageCollector? Instance => ProcessState.Of<State>().Instance;

    public static void Collect() => GC.Collect();

    protected override void OnCreated() => ProcessState.Of<State>().Instance = this;

    private sealed class State
    {
        public GarbageCollector? Instance;
    }
}
