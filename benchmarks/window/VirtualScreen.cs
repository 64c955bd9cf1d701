using System.Diagnostics;

namespace Benchmarks;

/// <summary>On Linux without a display, gives the programs that this one starts a virtual one. Needs Xvfb.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process? _server;

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux() || IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY")) return;
        _server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -noreset -screen 0 1280x1200x24")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Environment.SetEnvironmentVariable("DISPLAY", ":" + _server.StandardOutput.ReadLine());
    }

    public void Dispose()
    {
        _server?.Kill();
        _server?.Dispose();
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
