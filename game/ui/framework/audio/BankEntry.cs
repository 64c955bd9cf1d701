using Veltrane;

namespace Vuxo.Audio;

/// <summary>A sound with its variants, one of which is played at random.</summary>
public class BankEntry
{
    public string id = "no_id";
    public Named<SoundClip>[] clips = [];
    public SoundGroup mixerGroup = SoundGroup.Effects;
    public BankEntrySettings settings = new();

    public SoundClip? Clip => clips.Length == 0 ? null : clips[Chance.Range(0, clips.Length)];
}

/// <summary>How loud and how high a sound is, each time anew if it is randomized.</summary>
public class BankEntrySettings
{
    public bool randomizeVolume;
    public float minVolume = 0.8f;
    public float maxVolume = 1;
    public bool randomizePitch;
    public float minPitch = 0.9f;
    public float maxPitch = 1;

    public float Volume => randomizeVolume ? Chance.Range(minVolume, maxVolume) : maxVolume;

    public float Pitch => randomizePitch ? Chance.Range(minPitch, maxPitch) : maxPitch;
}
