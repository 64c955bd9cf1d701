using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>What it takes to bring authored objects to life: a dialog opens in a small part of a frame.</summary>
[MemoryDiagnoser]
public class TemplateBenchmarks
{
    private HeadlessHost _host = null!;
    private Template _dialog = null!;

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost(new HeadlessOptions { DataFolder = Directory.CreateTempSubdirectory("brindlewick-benchmark-").FullName });
        new SceneObject("canvas", layout: true).Add<Canvas>();
        _dialog = Templates.Get("DialogFrame");
    }

    [GlobalCleanup]
    public void End()
    {
        _host.Dispose();
        Directory.Delete(_host.Options.DataFolder, recursive: true);
    }

    /// <summary>Six objects, opened and closed again.</summary>
    [Benchmark]
    public void CreateDialogFrame()
    {
        SceneObject made = _dialog.Create(SceneObject.Find("canvas")!.Node);
        made.Destroy();
        _host.Step();
    }

    [Benchmark]
    public int ReadAllFiles() => Templates.Check().Count;
}
