using System.Numerics;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>
/// What a busy main screen costs on a raster surface of 540 × 960. The bars: 150 ms of processor time for a second of play,
/// 1 ms a frame for update and layout alone, and no allocation in a frame in which no text changes.
/// </summary>
[MemoryDiagnoser]
public class DrawingBenchmarks
{
    private BusyScreen _drawn = null!;
    private float _scrolled;

    [GlobalSetup]
    public void Setup() => _drawn = new BusyScreen(draws: true);

    [GlobalCleanup]
    public void Cleanup() => _drawn.Dispose();

    [Benchmark, Bar(Milliseconds = 150)]
    public void SecondOfPlay()
    {
        for (int i = 0; i < 30; i++)
            _drawn.Frame();
    }

    [Benchmark, Bar(Bytes = 0)]
    public void FrameWithoutNewTexts() => _drawn.Frame(textsChange: false);

    [Benchmark]
    public void FrameWithNothingNew() => _drawn.Host.Step();

    [Benchmark]
    public void FrameOfScrolling()
    {
        _scrolled = (_scrolled + 26) % 800;
        _drawn.Content.AnchoredPosition = new Vector2(0, _scrolled - 200);
        Canvas.SnapToPixels(_drawn.Content);
        _drawn.Frame();
    }
}

/// <summary>The same screen without drawing, and minimised: then a second may cost 5 ms.</summary>
[MemoryDiagnoser]
public class LayoutBenchmarks
{
    private BusyScreen _screen = null!;

    [GlobalSetup]
    public void Setup() => _screen = new BusyScreen(draws: false);

    [GlobalCleanup]
    public void Cleanup() => _screen.Dispose();

    [Benchmark, Bar(Milliseconds = 1)]
    public void FrameOfUpdateAndLayout() => _screen.Frame();

    [Benchmark]
    public void SecondMinimised()
    {
        _screen.Host.Pause();
        _screen.Host.Run(1);
        _screen.Host.Resume();
    }
}
