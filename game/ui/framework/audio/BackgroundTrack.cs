using Veltrane;

namespace Vuxo.Audio;

/// <summary>Music made of many channels. It can be authored, but nothing plays it.</summary>
public class BackgroundTrack
{
    public Named<SoundClip> clip;
    public SoundGroup mixerGroup = SoundGroup.Music;
    public bool looping = true;
    public float loopDelay;
    public float volume = 1;
    public float length;
    public bool fadesIn;
    public float fadeInTime;
    public bool fadesOut;
    public float fadeOutTime;
    public List<ProceduralChannel> channels = [];
}

/// <summary>One voice of a track: short clips that come in now and then.</summary>
public class ProceduralChannel
{
    public float channelVolume = 1;
    public int channelPriority;
    public int maxSimultaneousTracks = 2;
    public SoundGroup? mixerGroup;
    public List<AudioSpike> spikes = [];

    public string ChannelName => mixerGroup?.ToString() ?? "No mixer selected";

    public void DeleteAudioSpike(AudioSpike spike) => spikes.Remove(spike);
}

public class AudioSpike
{
    public Named<SoundClip> clip;
    public float minTimeRange = 5;
    public float maxTimeRange = 10;
    public float minVolume = 0.1f;
    public float maxVolume = 0.8f;
}

/// <summary>Remembers which track would be playing.</summary>
public class BackgroundTrackPlayer
{
    public BackgroundTrack? CurrentTrack { get; private set; }

    public bool IsPlaying { get; private set; }

    public void PlayTrack(BackgroundTrack track) => (CurrentTrack, IsPlaying) = (track, true);

    public void StopCurrentTrack() => (CurrentTrack, IsPlaying) = (null, false);

    public void StopAllTracks() => StopCurrentTrack();
}
