namespace Core;

/// <summary>Keeps the build that the game server announced.</summary>
public class BuildVersionService
{
    /// <summary>Null until the server has announced a build.</summary>
    public static BuildVersionService? Instance
    {
        get => ProcessState.Of<State>().Instance;
        set => ProcessState.Of<State>().Instance = value;
    }

    public BuildDataObject Current { get; set; } = new();

    /// <summary>Every answer of the game server brings the build.</summary>
    public static void BuildReceived(BuildDataObject? newBuild)
    {
        if (string.IsNullOrEmpty(newBuild?.assetVersion))
        {
            Debug.LogError("Invalid build version received from server! Ignoring update.");
            return;
        }
        Instance ??= new BuildVersionService();
        Instance.Current = newBuild;
    }

    private sealed class State
    {
        public BuildVersionService? Instance;
    }
}
