namespace Lantern;

/// <summary>
/// Plays the voices of all sound sources. How long they last follows the frame clock alone, so it is the same without a sound
/// device, and for a voice that is muted: only what can be heard goes to the output, from where it has got to by then.
/// </summary>
public static class Mixer
{
    private const int MostHeard = 32;

    private static State Now => ProcessState.Of<State>();

    /// <summary>Sounds are heard elsewhere from now on; true when there is anything to hear them on.</summary>
    public static event Action<bool>? DeviceChanged
    {
        add => Now.DeviceChanged += value;
        remove => Now.DeviceChanged -= value;
    }

    /// <summary>Where sounds are heard; null is silence. Voices that play already stay with the one they started on.</summary>
    public static ISoundOutput? Output
    {
        get => Now.Output;
        set
        {
            Now.Output = value;
            Now.DeviceChanged?.Invoke(value != null);
        }
    }

    /// <summary>0 is the recorded volume, each 6 less is half of it; from -80 down nothing is heard.</summary>
    public static void SetDecibels(SoundGroup group, float decibels) => Now.Decibels[(int)group] = decibels;

    public static float GetDecibels(SoundGroup group) => Now.Decibels[(int)group];

    /// <summary>Holds all sounds while the program is paused.</summary>
    internal static void Hold(bool on) => Now.Output?.Hold(on);

    internal static SoundVoice Start(SoundSource source, SoundClip clip)
    {
        State now = Now;
        var voice = new SoundVoice(source, clip);
        now.Voices.Add(voice);
        Adjust(now, voice);
        return voice;
    }

    /// <summary>Moves all voices on by this frame's time.</summary>
    internal static void Step()
    {
        State now = Now;
        float seconds = GameTime.UnscaledDelta;
        int kept = 0;
        for (int i = 0; i < now.Voices.Count; i++)
        {
            SoundVoice voice = now.Voices[i];
            if (!voice.Move(seconds))
                continue;
            now.Voices[kept++] = voice;
            Adjust(now, voice);
        }
        now.Voices.RemoveRange(kept, now.Voices.Count - kept);
        now.Output?.Update();
    }

    /// <summary>Makes a voice as loud and as high as its source is now.</summary>
    private static void Adjust(State now, SoundVoice voice)
    {
        float before = voice.Gain, gain = GainOf(now, voice), pitch = voice.Source.Pitch;
        if (gain == before && pitch == voice.Pitch)
            return;
        (voice.Gain, voice.Pitch) = (gain, pitch);
        if (gain == 0)
            voice.Silence();
        else if (before != 0)
            voice.Stream?.Change(gain, pitch);
        else if (now.Output != null && MakeRoom(now, voice.Source.Priority))
            voice.Stream = now.Output.Play(voice.Clip, voice.Loop, gain, pitch, voice.Place);
    }

    private static float GainOf(State now, SoundVoice voice)
    {
        SoundSource source = voice.Source;
        float gain = source.Mute ? 0 : source.Volume * ToGain(now.Decibels[(int)source.Group]);
        return source.Group == SoundGroup.Output ? gain : gain * ToGain(now.Decibels[(int)SoundGroup.Output]);
    }

    private static float ToGain(float decibels) => decibels <= -80 ? 0 : MathF.Pow(10, decibels / 20);

    /// <summary>When as many sounds are heard as can be told apart, the least important one falls silent.</summary>
    private static bool MakeRoom(State now, int priority)
    {
        SoundVoice? least = null;
        int heard = 0;
        foreach (SoundVoice voice in now.Voices)
        {
            if (voice.Stream == null)
                continue;
            heard++;
            if (least == null || voice.Source.Priority > least.Source.Priority)
                least = voice;
        }
        if (heard < MostHeard)
            return true;
        if (least!.Source.Priority < priority)
            return false;
        least.Silence();
        return true;
    }

    private sealed class State
    {
        public readonly List<SoundVoice> Voices = [];
        public readonly float[] Decibels = new float[Enum.GetValues<SoundGroup>().Length];
        public ISoundOutput? Output;
        public Action<bool>? DeviceChanged;
    }
}
