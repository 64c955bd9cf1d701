namespace Features.Cards;

/// <summary>A sound that a clip can ask a <see cref="SoundTrigger"/> for.</summary>
public class AnimationSoundSlot
{
    public string Name = "";

    /// <summary>The id in the audio bank.</summary>
    public string SoundKey = "";
    public bool OverrideDefaultVolume;
    public float VolumeRangeMin = 0.8f;
    public float VolumeRangeMax = 1.2f;
    public bool OverrideDefaultPitch;
    public float PitchRangeMin = 0.8f;
    public float PitchRangeMax = 1.2f;
    public bool Looping;

    /// <summary>An object with an <see cref="ISoundTriggerMediator"/>.</summary>
    public SceneObject? SoundTriggerMediator;
}

/// <summary>Is told before a slot plays, and may change its sound.</summary>
public interface ISoundTriggerMediator
{
    void OnSoundTrigger(AnimationSoundSlot slot);
}
