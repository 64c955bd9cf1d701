namespace Core.Utils;

public static class ApplicationEx
{
    /// <summary>Frames a second: 30 in general, 60 while a list scrolls.</summary>
    public static int targetFrameRate
    {
        get => GameTime.TargetFrameRate;
        set => GameTime.TargetFrameRate = value;
    }

    public static void SetTargetFrameRate(int frameRate) => targetFrameRate = frameRate;
}
