namespace Lantern;

/// <summary>What a routine can wait for. Derive from it for a condition of your own; it is asked once a frame.</summary>
public abstract class Wait
{
    public abstract bool IsOver { get; }
}

public sealed class WaitUntil(Func<bool> condition) : Wait
{
    public override bool IsOver => condition();
}

/// <summary>Waits in game time, which stands still while the program is paused. May be kept and yielded again.</summary>
public sealed class WaitSeconds(float seconds)
{
    public float Seconds => seconds;
}

/// <summary>Waits in real time, whatever the program does meanwhile. May be kept and yielded again.</summary>
public sealed class WaitRealSeconds(float seconds)
{
    public float Seconds => seconds;
}

/// <summary>Waits until the frame has been drawn.</summary>
public sealed class WaitForFrameEnd
{
    public static readonly WaitForFrameEnd Instance = new();

    private WaitForFrameEnd() { }
}
