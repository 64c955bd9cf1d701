using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>What it takes to bring authored objects to life: a dialog opens in a small part of a frame.</summary>
[MemoryDiagnoser]
public class TemplateBenchmarks : HostBenchmarks
{
    private Template _dialog = null!;

    [GlobalSetup]
    public void Start()
    {
        OpenHost();
        new SceneObject("canvas", layout: true).Add<Canvas>();
        _dialog = Templates.Get("DialogFrame");
    }

    /// <summary>Six objects, opened and closed again.</summary>
    [Benchmark]
    public void CreateDialogFrame()
    {
        SceneObject made = _dialog.Create(SceneObject.Find("canvas")!.Node);
        made.Destroy();
        Host.Step();
    }

    [Benchmark]
    public int ReadAllFiles() => Templates.Check().Count;
}
