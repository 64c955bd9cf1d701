namespace Features.GamePass;

/// <summary>Starts the season pass, of which there is none yet.</summary>
[Unfinished("no pass is started")]
public class GamePassStarter
{
    public static GamePassStarter Singleton => ProcessState.Of<GamePassStarter>();

    /// <summary>Called when loading is complete. Failures reach the caller.</summary>
    public Task InitializeAsync() => Task.CompletedTask;
}
