namespace Core.Analytics;

/// <summary>The stream of events to the game server.</summary>
[Unfinished("nothing is sent to the game server")]
public class Vezodoredi
{
    /// <summary>Goes out with every event of this run.</summary>
    public static Dictionary<string, object?> GlobalProperties => ProcessState.Of<State>().GlobalProperties;

    private sealed class State
    {
        public readonly Dictionary<string, object?> GlobalProperties = [];
    }
}
