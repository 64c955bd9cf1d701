/*
 * Keeps the latest frame times in a ring and divides their number by their sum: 50 frames of 0.02
 * s make 1 s, which shows as 50.
 */
namespace Vuxo.DebugTerminal;

/// <summary>Shows the frames per second, averaged over the latest ones.</summary>
public class FPSCounter : Component
{
    /// <summary>
    /// Serves as the ring's length and its modulus, so it must be at least 1 and keep the value it
    /// had at creation.
    /// </summary>
    [Authored(Optional = true)]
    private int framesPrecision = 50;

    [Authored]
    private Label textMesh = null!;

    private float[] _frameDeltaTimeArray = [];
    private int _lastFrameIndex, _shown = -1;

    protected override void OnCreated() => _frameDeltaTimeArray = new float[framesPrecision];

    protected override void OnFrame()
    {
        // Unscaled, so slowing or stopping the game's time doesn't change the rate.
        _frameDeltaTimeArray[_lastFrameIndex] = GameTime.UnscaledDelta;
        _lastFrameIndex = (_lastFrameIndex + 1) % framesPrecision;
        int rate = (int)MathF.Round(framesPrecision / _frameDeltaTimeArray.Sum());
        if (rate != _shown) textMesh.Text = (_shown = rate).ToString();
    }
}
