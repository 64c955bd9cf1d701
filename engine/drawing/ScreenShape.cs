using System.Numerics;

namespace Lantern;

/// <summary>The size of the picture in pixels, as the host keeps it up to date.</summary>
internal sealed class ScreenShape
{
    private Rect? _safeArea;

    public static ScreenShape Current => ProcessState.Of<ScreenShape>();

    public Vector2 Size { get; set; } = new(540, 960);

    /// <summary>The part of the screen that nothing covers, in pixels from the lower left corner.</summary>
    public Rect SafeArea
    {
        get => _safeArea ?? new Rect(0, 0, Size.X, Size.Y);
        set => _safeArea = value;
    }
}
