namespace Lantern;

/// <summary>One playing of a clip.</summary>
internal sealed class SoundVoice(SoundSource source, SoundClip clip)
{
    private bool _isNew = true;

    public SoundSource Source { get; } = source;
    public SoundClip Clip { get; } = clip;
    public bool Loop { get; } = source.Loop;

    /// <summary>How many recorded seconds of the clip have passed, since its last repeat if it loops.</summary>
    public float Place { get; private set; }

    public bool IsPlaying { get; private set; } = true;
    public float Gain { get; set; }
    public float Pitch { get; set; }

    /// <summary>Null when it isn't heard.</summary>
    public ISoundStream? Stream { get; set; }

    /// <summary>False once it has ended.</summary>
    public bool Move(float seconds)
    {
        // Started during this frame: its time runs from the next one on.
        if (!_isNew)
            Place += seconds * Source.Pitch;
        _isNew = false;
        if (Loop)
            Place %= Clip.Length;
        return IsPlaying = IsPlaying && Place < Clip.Length;
    }

    public void Stop()
    {
        IsPlaying = false;
        Silence();
    }

    public void Silence()
    {
        Stream?.Stop();
        Stream = null;
    }
}
