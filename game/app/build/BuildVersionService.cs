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

    private sealed class State
    {
        public BuildVersionService? Instance;
    }
}
