using System.Collections.Concurrent;

namespace Lantern;

/// <summary>The authored sounds, each read on first use.</summary>
internal static class SoundStore
{
    private static readonly ConcurrentDictionary<string, SoundClip?> Clips = [];

    public static SoundClip? Find(string name) => Clips.GetOrAdd(name, static name =>
        ContentPack.Default.Has($"sound/{name}.wav") ? SoundClip.FromWave(name, ContentPack.Default.Read($"sound/{name}.wav")) : null);
}
