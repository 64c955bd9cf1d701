/*
 * Plays one clip at a time on a SoundSource of its own and times the end itself. Play sets up the
 * source and, unless it loops without a pause, starts the _ending routine, which leads to
 * ClipComplete after a single run or to RestartTrack after a pause. ClipComplete clears the source
 * and hands it to Sounds. The music source isn't among the active ones there, so for it the return
 * changes nothing and it stays ready for the next Play.
 */
using System.Collections;

namespace Vuxo.Audio;

/// <summary>One of the sources that <see cref="Sounds"/> plays on. It gives itself back when its clip has ended or was stopped.</summary>
public class PooledAudioSource : Component
{
    private SoundSource _audioSource = null!;
    private BackgroundSettings? _backgroundSettings;
    private Routine? _ending;

    public float Volume
    {
        get => _audioSource.Volume;
        set => _audioSource.Volume = value;
    }

    public int Priority
    {
        get => _audioSource.Priority;
        set => _audioSource.Priority = value;
    }

    public bool IsPlaying => _audioSource.IsPlaying;

    public bool IsMuted => _audioSource.Mute;

    public SoundClip? Clip => _audioSource.Clip;

    /// <summary>
    /// Must run before anything else here, since the other members use _audioSource.
    /// </summary>
    public void Initialize() => _audioSource = Object.Add<SoundSource>();

    public void Play(SoundClip? clip, SoundGroup mixerGroup, float volume, float pitch, bool looping = false, float loopDelay = 0)
    {
        // The end of the clip before is no longer this one's.
        StopRoutine(_ending);
        if (clip is null)
        {
            Debug.LogError("Trying to play an audio clip that is null. Aborting.");
            // Gives back a source that was already taken from the pool.
            ClipComplete();
            return;
        }
        _audioSource.Group = mixerGroup;
        // With a pause the source mustn't loop by itself; RestartTrack starts it again. At pitch
        // 1, a clip of 60 seconds with a pause of 3 restarts after 63.
        _audioSource.Loop = looping && loopDelay <= 0;
        _audioSource.Clip = clip;
        _audioSource.Volume = volume;
        _audioSource.Pitch = pitch;
        _audioSource.Play();
        // Pitch changes how long a clip lasts: 2 seconds at pitch 0.8 take 2.5. A loop without a
        // pause needs no timer and runs until Stop or another Play.
        if (!looping) _ending = StartRoutine(After(clip.Length / pitch, ClipComplete));
        else if (loopDelay > 0) _ending = StartRoutine(After(clip.Length / pitch + loopDelay, RestartTrack));
    }

    /// <summary>Plays background music.</summary>
    public void Play(BackgroundSettings backgroundSettings)
    {
        _backgroundSettings = backgroundSettings;
        switch (backgroundSettings.backgroundTrackMode)
        {
            case BackgroundTrackMode.None:
                break;
            case BackgroundTrackMode.SingleTrack:
                Play(backgroundSettings.backgroundClip, backgroundSettings.backgroundMixGroup, backgroundSettings.backgroundVolume, 1,
                    backgroundSettings.backgroundLooping, backgroundSettings.backgroundLoopingDelay);
                break;
            case BackgroundTrackMode.ProceduralTrack:
                if (backgroundSettings.proceduralTrack is null) Debug.LogError("There is no procedural track linked");
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(backgroundSettings));
        }
    }

    public void Mute() => _audioSource.Mute = true;

    public void Unmute() => _audioSource.Mute = false;

    public void Stop()
    {
        // Otherwise a pending restart would bring the music back.
        StopRoutine(_ending);
        _audioSource.Stop();
        ClipComplete();
    }

    public void ClipComplete()
    {
        _audioSource.Clip = null;
        _audioSource.Loop = false;
        Sounds.ReturnAudioSource(this);
    }

    public void RestartTrack()
    {
        if (_backgroundSettings is not { } settings)
        {
            ClipComplete();
            return;
        }
        // Takes the present volume, not the one in the settings, so music that SetMusicVolume
        // turned down stays down.
        Play(_audioSource.Clip, _audioSource.Group, Volume, _audioSource.Pitch, settings.backgroundLooping, settings.backgroundLoopingDelay);
    }

    private static IEnumerator After(float seconds, Action end)
    {
        yield return new WaitSeconds(seconds);
        end();
    }
}
