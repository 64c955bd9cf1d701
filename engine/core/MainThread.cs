namespace Lantern;

/// <summary>
/// The thread on which hooks, routines and everything else of the game runs. Code that awaits there also resumes there.
/// </summary>
public static class MainThread
{
    public static bool IsCurrent => ProcessState.Of<MainThreadContext>().IsCurrent;

    /// <summary>Runs the action at the start of the next frame, even while the program is paused. Any thread may call this.</summary>
    public static void Post(Action action) => ProcessState.Of<MainThreadContext>().Post(static action => ((Action)action!)(), action);
}
