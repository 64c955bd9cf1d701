namespace Core.Utils;

/// <summary>Makes a finger travel the same distance on every screen before a press counts as a drag.</summary>
public class DragThresholdDpiScaling : Component
{
    private const float UsualDpi = 92;

    [Authored]
    public float thresholdPixelsPerDpi;

    /// <summary>The last one that started. It sits on the object of the input system.</summary>
    public static DragThresholdDpiScaling? instance => ProcessState.Of<State>().Instance;

    public static void Apply()
    {
        if (!instance.Exists()) return;
        float density = App.Device.Dpi > 1 ? App.Device.Dpi : UsualDpi;
        instance.Get<PointerInput>()!.DragThreshold = MathF.Round(density * instance.thresholdPixelsPerDpi, MidpointRounding.ToEven);
    }

    protected override void OnStarted()
    {
        ProcessState.Of<State>().Instance = this;
        Apply();
    }

    /// <summary>Kept, it would keep its whole scene in memory.</summary>
    protected override void OnDestroyed()
    {
        if (instance == this) ProcessState.Of<State>().Instance = null;
    }

    private sealed class State
    {
        public DragThresholdDpiScaling? Instance;
    }
}
