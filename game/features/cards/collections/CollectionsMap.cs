namespace UI;

/// <summary>The picture of all that was ever collected. There are no collections to show yet.</summary>
[Unfinished("the map and its prizes")]
public class CollectionsMap : Component
{
    /// <summary>Raised each time such a map is there.</summary>
    public static event Action? OnMapInitialized
    {
        add => ProcessState.Of<Listeners>().Initialized += value;
        remove => ProcessState.Of<Listeners>().Initialized -= value;
    }

    private sealed class Listeners
    {
        public Action? Initialized;
    }
}
