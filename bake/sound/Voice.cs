namespace Bake;

/// <summary>What a voice sounds like.</summary>
public enum Timbre
{
    Sine,
    Triangle,

    /// <summary>Wood struck with felt: round and short.</summary>
    Marimba,

    /// <summary>Small, clear metal.</summary>
    Bell,

    /// <summary>A soft string.</summary>
    Pluck,

    /// <summary>Several strings held together, slightly apart.</summary>
    Pad,

    /// <summary>Air around the note's height.</summary>
    Noise,
}

/// <summary>Notes that are played with one sound.</summary>
public sealed record Voice(Timbre Timbre, IReadOnlyList<Note> Notes)
{
    public double Volume { get; init; } = 1;

    /// <summary>Seconds until a note is at its loudest, seconds in which it then loses half of its strength, and seconds that it fades once it is let go.</summary>
    public double Attack { get; init; } = 0.003;
    public double Decay { get; init; } = 0.15;
    public double Release { get; init; } = 0.05;

    /// <summary>How many half tones a note moves while it is held.</summary>
    public double Slide { get; init; }

    /// <summary>Adds the notes to the samples. In a loop, what rings on past the end is heard at the start.</summary>
    public void Play(float[] samples, int rate, bool isLoop)
    {
        for (int i = 0; i < Notes.Count; i++)
            Play(Notes[i], new Random(i), samples, rate, isLoop);
    }

    private void Play(Note note, Random chance, float[] samples, int rate, bool isLoop)
    {
        int first = (int)(note.Start * rate), count = (int)((note.Length + Release) * rate);
        Func<double, double, double> wave = MakeWave(note.Frequency, rate, chance);
        double turns = 0;
        for (int i = 0; i < count; i++)
        {
            int at = first + i;
            if (isLoop)
                at %= samples.Length;
            if (at >= samples.Length)
                break;
            double time = (double)i / rate;
            turns += note.Frequency * Math.Pow(2, Slide * Math.Min(1, time / note.Length) / 12) / rate;
            samples[at] += (float)(Volume * Strength(time, note.Length) * wave(turns, time));
        }
    }

    private double Strength(double time, double length)
    {
        double strength = time < Attack ? time / Attack : Math.Pow(0.5, (time - Attack) / Decay);
        return time <= length ? strength : strength * Math.Max(0, 1 - (time - length) / Release);
    }

    /// <summary>The wave at so many turns of its tone, so many seconds after its start.</summary>
    private Func<double, double, double> MakeWave(double frequency, int rate, Random chance)
    {
        switch (Timbre)
        {
            case Timbre.Sine:
                return static (turns, _) => Sine(turns);
            case Timbre.Triangle:
                return static (turns, _) => Triangle(turns);
            case Timbre.Marimba:
                return static (turns, time) => Sine(turns) + 0.35 * Math.Exp(-time * 25) * Sine(4 * turns) + 0.12 * Math.Exp(-time * 60) * Sine(10 * turns);
            case Timbre.Bell:
                return static (turns, time) => Sine(turns + 0.11 * Math.Exp(-time * 8) * Sine(3.5 * turns)) + 0.2 * Math.Exp(-time * 12) * Sine(2.76 * turns);
            case Timbre.Pad:
                double[] starts = [chance.NextDouble(), chance.NextDouble(), chance.NextDouble()];
                return (turns, time) => (Triangle(turns + starts[0]) + Triangle(turns * 1.004 + starts[1]) + Triangle(turns * 0.996 + starts[2])) / 3;
            case Timbre.Pluck:
                return Pluck(frequency, rate, chance);
            default:
                return Air(frequency, rate, chance);
        }
    }

    /// <summary>A string: a burst of noise goes round and loses its edges on the way.</summary>
    private static Func<double, double, double> Pluck(double frequency, int rate, Random chance)
    {
        // Losing its edges takes half a sample off each round. What the line, of whole samples, then lacks is added behind it.
        double round = rate / frequency;
        var line = new double[Math.Max(2, (int)round)];
        double lack = round + 0.5 - line.Length, share = (1 - lack) / (1 + lack), before = 0, sent = 0;
        double soft = 0;
        for (int i = 0; i < line.Length; i++)
            line[i] = soft += 0.35 * (chance.NextDouble() * 2 - 1 - soft);
        double middle = line.Average();
        for (int i = 0; i < line.Length; i++)
            line[i] -= middle;
        int at = 0;
        return (_, _) =>
        {
            int next = (at + 1) % line.Length;
            double now = line[at], dulled = 0.498 * (now + line[next]);
            sent = share * (dulled - sent) + before;
            before = dulled;
            line[at] = sent;
            at = next;
            return 2 * now;
        };
    }

    /// <summary>Noise through a filter that lets the note's height pass.</summary>
    private static Func<double, double, double> Air(double frequency, int rate, Random chance)
    {
        double low = 0, band = 0, pull = 2 * Math.Sin(Math.PI * Math.Min(frequency, rate / 7.0) / rate);
        return (_, _) =>
        {
            low += pull * band;
            band += pull * (chance.NextDouble() * 2 - 1 - low - 0.5 * band);
            return band;
        };
    }

    private static double Sine(double turns) => Math.Sin(turns * Math.Tau);

    private static double Triangle(double turns) => 4 * Math.Abs(turns - Math.Floor(turns + 0.5)) - 1;
}
