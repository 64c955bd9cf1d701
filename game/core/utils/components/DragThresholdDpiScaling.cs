namespace Core.Utils;

/// <summary>Makes a press travel the same way on every screen before it counts as a drag. Sits on the input system's object.</summary>
public class DragThresholdDpiScaling : Component
{
    private const float UsualDensity = 92;

    [Authored]
    public float thresholdPixelsPerDpi;

    /// <summary>The one that started last.</summary>
    public static DragThresholdDpiScaling? instance
    {
        get => ProcessState.Of<Holder>().Instance;
        private set => ProcessState.Of<Holder>().Instance = value;
    }

    public static void Apply()
    {
        if (instance?.Get<PointerInput>() is not { } input)
            return;
        float density = App.Device.Dpi > 1 ? App.Device.Dpi : UsualDensity;
        input.DragThreshold = MathF.Round(density * instance.thresholdPixelsPerDpi, MidpointRounding.ToEven);
    }

    protected override void OnStarted()
    {
        instance = this;
        Apply();
    }

    private sealed class Holder
    {
        public DragThresholdDpiScaling? Instance;
    }
}
