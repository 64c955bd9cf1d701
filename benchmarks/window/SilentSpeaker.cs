using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Benchmarks;

/// <summary>
/// On Linux with PulseAudio, gives the programs that this one starts a sound device of their own, which nobody hears.
/// Without any device the game mixes nothing, and a measurement is too kind.
/// </summary>
internal sealed class SilentSpeaker : IDisposable
{
    private const int SampleRate = 48000;

    private readonly DirectoryInfo? _folder;
    private readonly Process? _server;

    public SilentSpeaker()
    {
        if (!IsInstalled) return;
        _folder = Directory.CreateTempSubdirectory("brindlewick-speaker-");
        string socket = Path.Combine(_folder.FullName, "socket");
        var start = new ProcessStartInfo("pulseaudio",
        [
            "-n", "--daemonize=no", "--exit-idle-time=-1", "--use-pid-file=no", "--disable-shm=yes",
            "-L", $"module-native-protocol-unix auth-anonymous=1 socket={socket}",
            "-L", $"module-null-sink sink_name=silent rate={SampleRate}",
        ])
        {
            RedirectStandardError = true,
        };
        foreach (string variable in new[] { "HOME", "XDG_RUNTIME_DIR", "PULSE_RUNTIME_PATH" }) start.Environment[variable] = _folder.FullName;
        _server = Process.Start(start)!;
        _server.BeginErrorReadLine();
        Environment.SetEnvironmentVariable("PULSE_SERVER", $"unix:{socket}");
        Environment.SetEnvironmentVariable("SDL_AUDIO_DRIVER", "pulseaudio");
    }

    public static bool IsInstalled { get; } = OperatingSystem.IsLinux() && Array.TrueForAll(["pulseaudio", "parec"],
        program => (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => File.Exists(Path.Combine(folder, program))));

    /// <summary>Listens while the action runs, and counts where the music was interrupted for five thousandths of a second or more.</summary>
    public static int CountHoles(Action action)
    {
        string file = Path.GetTempFileName();
        using (var recorder = Process.Start("parec", ["-d", "silent.monitor", "--raw", "--format=s16le", $"--rate={SampleRate}", "--channels=1", file]))
        {
            action();
            recorder.Kill();
            recorder.WaitForExit();
        }
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).Trim((short)0);
        File.Delete(file);
        if (samples.IsEmpty) throw new InvalidOperationException("There was no music.");
        int holes = 0, silent = 0;
        foreach (short sample in samples)
        {
            silent = sample == 0 ? silent + 1 : 0;
            if (silent == SampleRate / 200) holes++;
        }
        return holes;
    }

    public void Dispose()
    {
        _server?.Kill();
        _server?.WaitForExit();
        _server?.Dispose();
        _folder?.Delete(recursive: true);
    }
}
