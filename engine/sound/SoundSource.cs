namespace Lantern;

/// <summary>Plays clips. What it plays stops when it is disabled or its object becomes inactive.</summary>
public sealed class SoundSource : Component
{
    private SoundVoice? _voice;

    public SoundClip? Clip { get; set; }
    public SoundGroup Group { get; set; } = SoundGroup.Effects;
    public float Volume { get; set; } = 1;

    /// <summary>1 is as recorded, 2 an octave higher in half the time.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }
    public bool Mute { get; set; }

    /// <summary>When too many sounds play at once, those with the highest number fall silent first.</summary>
    public int Priority { get; set; } = 128;

    public bool IsPlaying => _voice is { IsPlaying: true };

    /// <summary>Plays the clip from its start, in place of what the source was playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && ActiveAndEnabled)
            _voice = Mixer.Start(this, Clip);
    }

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }

    protected override void OnDisabled() => Stop();
}
