using Vuxo.Audio;

namespace Features.Cards;

/// <summary>Lets clips play sounds: they name a slot, and the slot says what is heard.</summary>
public class SoundTrigger : Component
{
    [Authored]
    private AnimationSoundSlot[] AnimationSoundSlots = null!;

    [Authored(Optional = true)]
    private string PlayOnAwakeSoundId = "";

    private readonly Dictionary<string, Playing> _pooledAudioSources = [];

    public void PlaySound(string soundId)
    {
        if (Array.Find(AnimationSoundSlots, slot => slot.Name == soundId) is not { } slot) return;
        slot.SoundTriggerMediator?.Get<ISoundTriggerMediator>()?.OnSoundTrigger(slot);
        if (string.IsNullOrEmpty(slot.SoundKey) || Sounds.TryGetSoundEntryFromCurrentBank(slot.SoundKey) is not { Clip: { } clip } entry) return;
        float volume = slot.OverrideDefaultVolume ? Chance.Range(slot.VolumeRangeMin, slot.VolumeRangeMax) : entry.settings.Volume;
        float pitch = slot.OverrideDefaultPitch ? Chance.Range(slot.PitchRangeMin, slot.PitchRangeMax) : entry.settings.Pitch;
        if (Sounds.PlaySound(clip, entry.mixerGroup, volume, pitch, slot.Looping) is { } source) _pooledAudioSources[soundId] = new Playing(source, clip);
    }

    /// <summary>Stops the newest sound of that slot.</summary>
    public void StopSound(string soundId)
    {
        if (_pooledAudioSources.Remove(soundId, out Playing playing)) playing.Stop();
    }

    protected override void OnCreated()
    {
        if (PlayOnAwakeSoundId != "") PlaySound(PlayOnAwakeSoundId);
    }

    protected override void OnDisabled()
    {
        foreach (Playing playing in _pooledAudioSources.Values) playing.Stop();
    }

    private readonly record struct Playing(PooledAudioSource Source, SoundClip Clip)
    {
        public void Stop()
        {
            // A source whose clip has ended is back in the pool, and may play somebody else's by now.
            if (Source.Exists() && Source.Clip == Clip) Source.Stop();
        }
    }
}
