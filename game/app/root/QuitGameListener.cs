/*
 * Sets a flag when the quit hook runs and mirrors it as a debug attribute. The flag lives in
 * process state, readable without an instance, and nothing here resets it.
 */
namespace Core;

/// <summary>Remembers that the program is ending.</summary>
public class QuitGameListener : Component
{
    private const string ApplicationQuittingKey = "ApplicationQuitting";

    public static bool IsQuitting
    {
        get => ProcessState.Of<State>().IsQuitting;
        private set => ProcessState.Of<State>().IsQuitting = value;
    }

    protected override void OnAppQuit()
    {
        IsQuitting = true;
        Debug.SetAttribute(ApplicationQuittingKey, "true");
    }

    private sealed class State
    {
        public bool IsQuitting;
    }
}
