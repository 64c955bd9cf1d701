namespace UI;

/// <summary>Will switch off what is scrolled out of view.</summary>
public class ScrollCuller : Component
{
    /// <summary>One switch for all of them.</summary>
    public static bool cullingEnabled
    {
        get => ProcessState.Of<State>().IsEnabled;
        set => ProcessState.Of<State>().IsEnabled = value;
    }

    private sealed class State
    {
        public bool IsEnabled;
    }
}
