namespace Tests.Engine;

/// <summary>Writes down every hook that it gets, and can do something in one.</summary>
public class Probe : Component
{
    private static readonly AsyncLocal<List<string>?> OfThisTest = new();

    public static List<string> Calls => OfThisTest.Value ??= [];

    public Dictionary<string, Action> Do { get; } = [];

    protected override void OnCreated() => Note("created");
    protected override void OnEnabled() => Note("enabled");
    protected override void OnStarted() => Note("started");
    protected override void OnFixedStep() => Note("fixed");
    protected override void OnFrame() => Note("frame");
    protected override void OnLateFrame() => Note("late");
    protected override void OnFrameEnd() => Note("end");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
    protected override void OnAppPaused(bool paused) => Note(paused ? "paused" : "resumed");
    protected override void OnAppFocused(bool focused) => Note(focused ? "focused" : "unfocused");
    protected override void OnAppQuit() => Note("quit");

    /// <summary>The calls since the last look, without the fixed steps, whose number depends on the frame rate.</summary>
    public static string Take()
    {
        string calls = string.Join(" ", Calls.Where(call => !call.EndsWith("fixed")));
        Calls.Clear();
        return calls;
    }

    private void Note(string hook)
    {
        Calls.Add(Object.Name.Length == 0 ? hook : $"{Object.Name}.{hook}");
        if (Do.TryGetValue(hook, out Action? action))
            action();
    }
}
