/*
 * A sound output that plays nothing and keeps a record of each start, in order, for tests to count
 * and inspect.
 */
namespace Tests;

/// <summary>Notes what the game lets be heard.</summary>
public sealed class SoundRecorder : ISoundOutput
{
    public List<Stream> Streams { get; } = [];
    public bool IsHeld { get; private set; }

    /// <summary>How often that sound was started.</summary>
    public int Count(string clip) => Streams.Count(stream => stream.Clip == clip);

    public ISoundStream Play(SoundClip clip, bool loop, float gain, float pitch, float from)
    {
        // Stopped streams stay in the list, so Count covers all starts. Loop and pitch are not
        // kept.
        Streams.Add(new Stream(clip.Name) { Gain = gain, From = from });
        // The caller gets the recorded object itself, so its later Change and Stop show in the
        // list.
        return Streams[^1];
    }

    public void Update() { }

    public void Hold(bool on) => IsHeld = on;

    public void Dispose() { }

    public sealed class Stream(string clip) : ISoundStream
    {
        public string Clip { get; } = clip;
        public float Gain { get; set; }
        public float From { get; init; }
        public bool IsStopped { get; private set; }

        public void Change(float gain, float pitch) => Gain = gain;

        public void Stop() => IsStopped = true;
    }
}
