namespace Lantern;

/// <summary>Plays clips. What it plays stops when it is disabled or its object becomes inactive.</summary>
public sealed class SoundSource : Component
{
    private readonly List<SoundVoice> _voices = [];

    public SoundClip? Clip { get; set; }
    public SoundGroup Group { get; set; } = SoundGroup.Effects;
    public float Volume { get; set; } = 1;

    /// <summary>1 is as recorded, 2 an octave higher in half the time.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }
    public bool Mute { get; set; }

    /// <summary>When too many sounds play at once, those with the highest number fall silent first.</summary>
    public int Priority { get; set; } = 128;

    public bool IsPlaying => _voices.Exists(static voice => voice.IsPlaying);

    /// <summary>Plays the clip from its start, in place of what the source was playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null)
            Start(Clip, 1, Loop);
    }

    /// <summary>Plays a clip once, over whatever else the source plays.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1) => Start(clip, volume, loop: false);

    public void Stop()
    {
        foreach (SoundVoice voice in _voices)
            voice.Stop();
        _voices.Clear();
    }

    protected override void OnDisabled() => Stop();

    private void Start(SoundClip clip, float volume, bool loop)
    {
        _voices.RemoveAll(static voice => !voice.IsPlaying);
        if (ActiveAndEnabled)
            _voices.Add(Mixer.Start(this, clip, volume, loop));
    }
}
