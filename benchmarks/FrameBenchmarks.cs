using System.Collections;
using System.Numerics;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>
/// A frame of a screen with 3,000 objects, without drawing what changes. It may take 1 ms,
/// and allocate nothing as long as no text changes.
/// </summary>
[MemoryDiagnoser]
public class FrameBenchmarks : HostBenchmarks
{
    private readonly List<LayoutRect> _moving = [];

    [GlobalSetup]
    public void Start()
    {
        OpenHost();
        var canvas = new SceneObject("canvas", layout: true);
        canvas.Add<Canvas>();
        for (int row = 0; row < 300; row++)
        {
            var business = new SceneObject("business", canvas.Node, layout: true);
            business.Add<Waiter>();
            for (int part = 0; part < 9; part++)
                new SceneObject("part", business.Node, layout: true).Add<Picture>();
            if (row % 10 != 0)
                continue;
            business.Add<Ticker>();
            _moving.Add(business.Node.GetChild(0) as LayoutRect ?? throw new InvalidOperationException());
        }
        Host.Step(10);
    }

    /// <summary>30 components count on, 300 routines wait, nothing is seen to change.</summary>
    [Benchmark, Bar(Milliseconds = 1, Bytes = 0)]
    public void AtRest() => Host.Step();

    /// <summary>The same while 30 things move.</summary>
    [Benchmark, Bar(Milliseconds = 1)]
    public void Moving()
    {
        foreach (LayoutRect rect in _moving)
            rect.AnchoredPosition += new Vector2(1, 0);
        Host.Step();
    }

    /// <summary>A list of 20 rows of 10 objects appears and goes.</summary>
    [Benchmark]
    public void OpenAndClose()
    {
        var list = new SceneObject("list");
        list.SetActive(false);
        for (int i = 0; i < 200; i++)
            new SceneObject("part", list.Node).Add<Ticker>();
        list.SetActive(true);
        list.Destroy();
        Host.Step();
    }

    private sealed class Ticker : Component
    {
        private float _time;

        protected override void OnFrame() => _time += GameTime.Delta;
    }

    private sealed class Waiter : Component
    {
        private static readonly WaitSeconds Hour = new(3600);

        protected override void OnStarted() => StartRoutine(Wait());

        private static IEnumerator Wait()
        {
            while (true)
                yield return Hour;
        }
    }
}
