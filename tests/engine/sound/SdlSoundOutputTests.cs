using System.Diagnostics;
using static SDL.SDL3;

namespace Tests.Engine;

public sealed class SdlSoundOutputTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_played_reaches_the_device_also_one_that_comes_late(bool isLate)
    {
        using var host = new GameHost();
        string file = Path.Combine(host.Options.DataFolder, isLate ? "late" : "", "heard.raw");
        // A device that writes into a file.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, System.Text.Encoding.UTF8.GetBytes(file + '\0'));
        short[] samples = [.. Enumerable.Range(0, 2000).Select(i => (short)(i % 40 * 500))];
        using (var output = new SdlSoundOutput())
        {
            output.Play(new SoundClip("beep", samples), loop: isLate, gain: 1, pitch: 1, from: 0);
            var watch = Stopwatch.StartNew();
            while (watch.Elapsed.TotalSeconds < 20 && !IsHeard(file))
            {
                host.Step();
                output.Update();
                if (GameTime.RealNow > 2)
                    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                Thread.Sleep(5);
            }
        }
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        Assert.True(IsHeard(file));
    }

    private static bool IsHeard(string file)
    {
        if (!File.Exists(file))
            return false;
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var heard = new byte[stream.Length];
        stream.ReadExactly(heard);
        return heard.Any(value => value != 0);
    }
}
