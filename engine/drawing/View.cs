using System.Numerics;

namespace Lantern;

/// <summary>The part of the world that fills the screen.</summary>
internal readonly record struct View(Vector2 Center, Vector2 Screen)
{
    /// <summary>What the main camera sees; without a camera, the middle of the world.</summary>
    public static View Current => Camera.Main?.View ?? new View(Vector2.Zero, ScreenSize);

    public static Vector2 ScreenSize => Host.Current?.ScreenSize ?? new Vector2(540, 960);

    public float PixelsPerUnit => Screen.Y / (2 * Camera.HalfHeight);

    public Vector2 ToWorld(Vector2 screen) => (screen - Screen / 2) / PixelsPerUnit + Center;

    public Vector2 ToScreen(Vector2 world) => (world - Center) * PixelsPerUnit + Screen / 2;

    /// <summary>From the world to the picture's pixels, which count from the top.</summary>
    public Matrix3x2 ToPicture()
    {
        float scale = PixelsPerUnit;
        return new Matrix3x2(scale, 0, 0, -scale, Screen.X / 2 - Center.X * scale, Screen.Y / 2 + Center.Y * scale);
    }
}
