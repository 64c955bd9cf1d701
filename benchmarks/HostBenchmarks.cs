using BenchmarkDotNet.Attributes;
using Veltrane;

namespace Benchmarks;

/// <summary>Measures what runs in a headless host, which has a data folder of its own.</summary>
public abstract class HostBenchmarks
{
    protected HeadlessHost Host { get; private set; } = null!;

    [GlobalCleanup]
    public void CloseHost()
    {
        Host.Dispose();
        Directory.Delete(Host.Options.DataFolder, recursive: true);
    }

    protected void OpenHost(bool draws = false)
    {
        Host = new HeadlessHost(new HeadlessOptions { DrawsEachFrame = draws, DataFolder = Directory.CreateTempSubdirectory("brindlewick-benchmark-").FullName });
        AuthoredData.ProvideAssets();
    }
}
