using System.Diagnostics;
using static SDL.SDL3;

namespace Tests.Engine.Sound;

public sealed class SdlSoundOutputTests
{
    [Fact]
    public void What_is_played_reaches_the_device_also_when_that_comes_late_or_was_gone_for_a_while()
    {
        using var host = new GameHost();
        string folder = Path.Combine(host.Options.DataFolder, "device"), file = Path.Combine(folder, "heard.raw");
        // A device that writes into a file.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, System.Text.Encoding.UTF8.GetBytes(file + '\0'));
        short[] samples = [.. Enumerable.Range(0, 2000).Select(i => (short)(i % 40 * 500))];
        using (var output = new SdlSoundOutput())
        {
            output.Play(new SoundClip("beep", samples), loop: true, gain: 1, pitch: 1, from: 0);
            PlayFor(seconds: 1);
            Directory.CreateDirectory(folder);
            Assert.True(PlayUntil(() => IsHeard(file)));

            output.Hold(true);
            Directory.Delete(folder, recursive: true);
            output.Hold(false);
            PlayFor(seconds: 2);
            Directory.CreateDirectory(folder);
            Assert.True(PlayUntil(() => IsHeard(file)));

            void PlayFor(float seconds)
            {
                float end = GameTime.RealNow + seconds;
                Assert.True(PlayUntil(() => GameTime.RealNow > end));
            }

            bool PlayUntil(Func<bool> isSo)
            {
                var watch = Stopwatch.StartNew();
                while (watch.Elapsed.TotalSeconds < 20 && !isSo())
                {
                    host.Step();
                    output.Update();
                    Thread.Sleep(5);
                }
                return isSo();
            }
        }
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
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
