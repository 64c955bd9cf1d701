/*
 * Adds reverberation to finished samples. Each dry sample goes through Answer: four echoes side by
 * side are averaged, then two very short ones in a row blur the result. The echoes keep their
 * state between calls, so each sound needs a Room of its own.
 */
namespace Bake;

/// <summary>Lets sound ring on as in a small wooden room.</summary>
public sealed class Room(int rate)
{
    /// <summary>
    /// At a rate of 44100, 0.0297 seconds make a line of 1309 samples. The lengths differ so that
    /// the echoes don't fall together.
    /// </summary>
    private readonly Echo[] _walls = [.. new[] { 0.0297, 0.0371, 0.0411, 0.0437 }.Select(seconds => new Echo((int)(seconds * rate)))];
    private readonly Echo[] _corners = [.. new[] { 0.005, 0.0017 }.Select(seconds => new Echo((int)(seconds * rate)))];

    /// <summary>Adds the room's answer. In a loop the room is already ringing from the round before.</summary>
    public void Fill(float[] samples, float share, bool isLoop)
    {
        float[] dry = [.. samples];
        // A loop takes two rounds: the first fills the echoes, and the second overwrites its
        // result, starting again from the dry copy.
        for (int round = isLoop ? 0 : 1; round < 2; round++)
            for (int i = 0; i < dry.Length; i++)
                samples[i] = dry[i] + share * Answer(dry[i]);
    }

    private float Answer(float sound)
    {
        float sum = 0;
        foreach (Echo wall in _walls)
            sum += wall.Ring(sound, 0.77f) / _walls.Length;
        foreach (Echo corner in _corners)
            sum = corner.Spread(sum, 0.7f);
        return sum;
    }

    private sealed class Echo(int length)
    {
        private readonly float[] _line = new float[length];
        private int _at;
        private float _soft;

        public float Ring(float sound, float strength)
        {
            // Read before Store overwrites it: this slot was written one full line length ago.
            float heard = _line[_at];
            // Wood swallows the high tones first.
            _soft += 0.6f * (heard - _soft);
            Store(sound + _soft * strength);
            return heard;
        }

        /// <summary>
        /// An all-pass step: it smears sound in time but leaves the balance of high and low tones
        /// alone.
        /// </summary>
        public float Spread(float sound, float strength)
        {
            float heard = _line[_at] - strength * sound;
            Store(sound + strength * heard);
            return heard;
        }

        private void Store(float sound)
        {
            _line[_at] = sound;
            _at = (_at + 1) % _line.Length;
        }
    }
}
