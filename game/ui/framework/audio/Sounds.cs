using Veltrane;

namespace Vuxo.Audio;

/// <summary>Plays the effects by their ids and the music in the background, and keeps the player's two switches for them.</summary>
public static partial class Sounds
{
    private const string MusicPrefsKey = "GAME_MUSIC";
    private const string EffectsPrefsKey = "GAME_SOUNDS";
    private const int MinSourceCount = 5;
    private const int MaxSourceCount = 10;
    private const float Silence = -80;

    public static bool MusicEnabled => Current.MusicEnabled;

    public static bool SoundsEnabled => Current.SoundsEnabled;

    /// <summary>Whether music was started and not stopped, heard or not.</summary>
    public static bool IsPlayingMusic => Current.IsPlayingMusic;

    /// <summary>Whether all is silent for a video.</summary>
    public static bool IsMuted => Current.IsMuted;

    /// <summary>The bank in which ids are looked up; empty means the default one.</summary>
    public static string CurrentBankId
    {
        get => Current.CurrentBankId;
        set => Current.CurrentBankId = value;
    }

    public static string DefaultBankId => GameSettings.Instance.DefaultAudioBank?.id ?? "";

    private static State Current => ProcessState.Of<State>();

    private static AudioBank? DefaultBank => Current.AudioBanks.GetValueOrDefault(DefaultBankId);

    /// <summary>Makes the sources anew and takes the player's switches; called each time the main scene starts.</summary>
    public static void Initialize()
    {
        State state = Current;
        if (state.SourceParent.Exists()) state.SourceParent.Destroy();
        state.SourceParent = new SceneObject("AudioSources");
        state.SourceParent.KeepBetweenScenes();
        state.MusicEnabled = Preferences.GetNumber(MusicPrefsKey, 1) == 1;
        state.SoundsEnabled = Preferences.GetNumber(EffectsPrefsKey, 1) == 1;
        Mixer.SetDecibels(SoundGroup.Music, state.MusicEnabled ? 0 : Silence);
        Mixer.SetDecibels(SoundGroup.Effects, state.SoundsEnabled ? 0 : Silence);
        // The end of a video that played before would be told to nobody.
        state.IsPlayingMusic = state.IsMuted = false;
        state.PooledSources.Clear();
        state.ActiveSources.Clear();
        for (int i = 0; i < MinSourceCount; i++) SpawnEffectSource();
        state.MusicSource = SpawnSource("MusicSource");
        // Many effects at once must not cost the music.
        state.MusicSource.Priority = 0;
    }

    /// <summary>Takes the bank, if it is the first one.</summary>
    public static void LoadAudioBank(AudioBank? audioBank)
    {
        if (audioBank is null || Current.LoadedSounds || !Current.AudioBanks.TryAdd(audioBank.id, audioBank)) return;
        Current.LoadedSounds = true;
    }

    public static void UnloadAudioBank(AudioBank audioBank) => UnloadAudioBank(audioBank.id);

    /// <summary>Lets another bank be loaded. This one's sounds can still be played.</summary>
    public static void UnloadAudioBank(string audioBankId) => Current.LoadedSounds = false;

    public static void PlaySound(string soundId)
    {
        string bankId = string.IsNullOrEmpty(CurrentBankId) ? DefaultBankId : CurrentBankId;
        if (Current.AudioBanks.TryGetValue(bankId, out AudioBank? bank)) PlaySound(soundId, bank);
        else Report("Could not load sound bank. Most likely, the default sound bank is not set in GameSettings");
    }

    public static void PlaySound(string soundId, AudioBank? bank)
    {
        if (FindEntry(soundId, bank) is { Clip: { } clip } entry) PlaySound(clip, entry.mixerGroup, entry.settings);
    }

    /// <summary>Ends whatever still plays of that sound.</summary>
    public static void StopSound(string soundId)
    {
        if (TryGetSoundEntryFromCurrentBank(soundId) is not { } entry) return;
        foreach (PooledAudioSource source in Current.ActiveSources.FindAll(source => entry.clips.Any(clip => clip.Asset == source.Clip))) source.Stop();
    }

    /// <summary>Null when nothing plays.</summary>
    public static PooledAudioSource? PlaySound(SoundClip? clip, SoundGroup mixerGroup, BankEntrySettings settings, bool looping = false)
    {
        PooledAudioSource? source = PlaySound(clip, mixerGroup, settings.Volume, settings.Pitch, looping);
        Flush();
        return source;
    }

    /// <summary>Null when nothing plays.</summary>
    public static PooledAudioSource? PlaySound(SoundClip? clip, SoundGroup mixerGroup, float volume, float pitch, bool looping = false)
    {
        if (clip is null)
        {
            Debug.LogWarning("Trying to play a clip that was null. Aborting.");
            return null;
        }
        PooledAudioSource source = GetAvailableSource();
        source.Play(clip, mixerGroup, volume, pitch, looping);
        return source;
    }

    public static void PlayGenericSound(SoundClip clip)
    {
        if (SoundsEnabled) PlaySound(clip, SoundGroup.Output, 1, 1);
    }

    /// <summary>The sound of that id in the bank that ids are looked up in now; null when it has none to play.</summary>
    public static BankEntry? TryGetSoundEntryFromCurrentBank(string soundId)
    {
        string bankId = string.IsNullOrEmpty(CurrentBankId) ? DefaultBankId : CurrentBankId;
        return FindEntry(soundId, Current.AudioBanks.GetValueOrDefault(bankId));
    }

    /// <summary>Starts the music of the default bank, from its beginning.</summary>
    public static void PlayMusic()
    {
        State state = Current;
        state.IsPlayingMusic = true;
        if (DefaultBank?.backgroundSettings is not { backgroundTrackMode: not BackgroundTrackMode.None } settings) return;
        state.BaseMusicVolume = settings.backgroundVolume;
        state.MusicSource?.Play(settings);
    }

    public static void StopMusic()
    {
        if (!IsPlayingMusic) return;
        Current.MusicSource?.Stop();
        Current.IsPlayingMusic = false;
    }

    /// <param name="normalizedVolume">Against the volume at which the music was written.</param>
    /// <param name="force">Also when the music doesn't listen to tutorials.</param>
    public static void SetMusicVolume(float normalizedVolume, bool force = false)
    {
        if (Current.MusicSource is { } music && (force || DefaultBank is { backgroundSettings.takeMuteCommandsFromPlotPoints: true }))
            music.Volume = Current.BaseMusicVolume * normalizedVolume;
    }

    public static void ResetMusicVolume() => SetMusicVolume(1, force: true);

    public static void MuteMusic() => SetMusicVolume(0, force: true);

    public static void UnmuteMusic() => SetMusicVolume(1, force: true);

    /// <summary>The player's switch. Music that is off plays on unheard.</summary>
    public static void EnableMusic(bool status)
    {
        Current.MusicEnabled = status;
        Switch(MusicPrefsKey, SoundGroup.Music, status);
    }

    public static void EnableEffects(bool status)
    {
        Current.SoundsEnabled = status;
        Switch(EffectsPrefsKey, SoundGroup.Effects, status);
    }

    /// <summary>Gets everything going on another sound device.</summary>
    public static void RefreshMuteState(bool deviceWasChanged)
    {
        EnableMusic(MusicEnabled);
        EnableEffects(SoundsEnabled);
        StopMusic();
        PlayMusic();
    }

    public static void ReturnAudioSource(PooledAudioSource pooledSource)
    {
        if (Current.ActiveSources.Remove(pooledSource)) Current.PooledSources.Add(pooledSource);
    }

    private static void Switch(string key, SoundGroup group, bool status)
    {
        Preferences.SetNumber(key, status ? 1 : 0);
        Mixer.SetDecibels(group, status ? 0 : Silence);
    }

    private static void Report(string message) => Debug.LogException(new DataException(message));

    /// <summary>The entry, if it has clips.</summary>
    private static BankEntry? FindEntry(string soundId, AudioBank? bank)
    {
        if (string.IsNullOrWhiteSpace(soundId))
        {
            Debug.LogWarning("Sound key was empty");
            return null;
        }
        if (bank is null)
        {
            Report("The AudioBank was null");
            return null;
        }
        BankEntry? entry = bank.Find(soundId);
        if (entry is null) Report($"Could not find AudioBank entry with id ({soundId}) in bank ({bank.id})");
        return entry is { clips.Length: > 0 } ? entry : null;
    }

    private static PooledAudioSource SpawnSource(string name)
    {
        var source = new SceneObject(name, Current.SourceParent!.Node).Add<PooledAudioSource>();
        source.Initialize();
        return source;
    }

    private static void SpawnEffectSource()
    {
        List<PooledAudioSource> pool = Current.PooledSources;
        PooledAudioSource source = SpawnSource($"AudioSource_{pool.Count}");
        if (IsMuted) source.Mute();
        pool.Add(source);
    }

    private static PooledAudioSource GetAvailableSource()
    {
        List<PooledAudioSource> pool = Current.PooledSources;
        if (pool.Count == 0) SpawnEffectSource();
        PooledAudioSource source = pool[^1];
        pool.RemoveAt(pool.Count - 1);
        Current.ActiveSources.Add(source);
        return source;
    }

    /// <summary>Gives up idle sources after a moment with many sounds.</summary>
    private static void Flush()
    {
        (List<PooledAudioSource> pool, int active) = (Current.PooledSources, Current.ActiveSources.Count);
        if (pool.Count + active <= MaxSourceCount) return;
        while (pool.Count > 0 && pool.Count + active > MinSourceCount)
        {
            pool[^1].Object.Destroy();
            pool.RemoveAt(pool.Count - 1);
        }
    }

    private sealed class State
    {
        public readonly Dictionary<string, AudioBank> AudioBanks = [];
        public readonly List<PooledAudioSource> PooledSources = [];
        public readonly List<PooledAudioSource> ActiveSources = [];
        public Action[] Listening = [];
        public SceneObject? SourceParent;
        public PooledAudioSource? MusicSource;
        public float BaseMusicVolume = 1;
        public string CurrentBankId = "";
        public bool MusicEnabled = true, SoundsEnabled = true, IsPlayingMusic, IsMuted, LoadedSounds;
    }
}
