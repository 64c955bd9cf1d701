using System.Globalization;

namespace Bake;

/// <summary>A tone to be played: when it starts and how long it is held in seconds, and how high it is in hertz.</summary>
public readonly record struct Note(double Start, double Length, double Frequency)
{
    /// <summary>
    /// Reads "C5 E5:2 - G4+C5": notes one after the other, each a step long or so many, a dash for a rest, a plus between notes that
    /// sound together. A # raises a note by half a tone, a b lowers it; a plain number is a frequency.
    /// </summary>
    public static IEnumerable<Note> ParseAll(string text, double start, double step, double hold)
    {
        foreach (string word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = word.Split(':');
            double length = step * (parts.Length > 1 ? Number(parts[1]) : 1);
            foreach (string name in parts[0].Split('+'))
            {
                if (name != "-")
                    yield return new Note(start, hold > 0 ? hold : length, ParseFrequency(name));
            }
            start += length;
        }
    }

    private static double ParseFrequency(string name)
    {
        if (char.IsDigit(name[0]))
            return Number(name);
        int tone = "C D EF G A B".IndexOf(name[0]), octave = name[^1] - '0';
        if (tone < 0 || octave is < 0 or > 9 || name.Length > 3)
            throw new FormatException($"\"{name}\" is no note: write C4, F#5, Bb3 or a frequency");
        if (name.Length == 3)
            tone += name[1] switch { '#' => 1, 'b' => -1, _ => throw new FormatException($"\"{name}\" is no note: only # and b can follow its letter") };
        return 440 * Math.Pow(2, (octave - 4) + (tone - 9) / 12.0);
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
