using Veltrane;

namespace Vuxo.Audio;

public enum BackgroundTrackMode
{
    None = 0,
    SingleTrack = 1,

    /// <summary>Can be authored, but is never played.</summary>
    ProceduralTrack = 2,
}

/// <summary>The background music of a bank.</summary>
public class BackgroundSettings
{
    public BackgroundTrackMode backgroundTrackMode;
    public Named<SoundClip> backgroundClip;
    public BackgroundTrack? proceduralTrack;
    public SoundGroup backgroundMixGroup = SoundGroup.Music;

    /// <summary>Whether tutorials may turn it down.</summary>
    public bool takeMuteCommandsFromPlotPoints;

    public bool backgroundLooping = true;

    /// <summary>The pause between two repeats, in seconds.</summary>
    public float backgroundLoopingDelay;

    public float backgroundVolume = 1;
}
