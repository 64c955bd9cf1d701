/*
 * Checks System.Random, built with a seed, against a second implementation of the same subtractive
 * generator. The test draws from both in lockstep, so a call on one side needs its match on the
 * other, or all later numbers differ. Reference fills a ring of 55 integers from the seed, and its
 * Next rewrites one slot per draw.
 */
namespace Tests.Model.Content;

/// <summary>
/// What a crate holds depends on its seed, and a screen may show a reward that is granted later. The framework keeps the
/// sequence of its seeded generator for compatibility; this holds it to that.
/// </summary>
public class SeededGeneratorTests
{
    private const int M = int.MaxValue;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(123456789)]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void A_seed_always_gives_the_same_numbers(int seed)
    {
        var expected = new Reference(seed);
        var random = new Random(seed);
        // A round takes five draws, two of them for the widest range, so 200 rounds go round the
        // ring many times.
        for (int i = 0; i < 200; i++)
        {
            Assert.Equal(expected.Next(), random.Next());
            Assert.Equal(expected.Next() * (1.0 / M), random.NextDouble());
            Assert.Equal(expected.Next(-3, 9), random.Next(-3, 9));
            Assert.Equal(expected.Next(int.MinValue, int.MaxValue), random.Next(int.MinValue, int.MaxValue));
        }
    }

    private sealed class Reference
    {
        /// <summary>
        /// Slot 0 stays unused; indexes run from 1 to 55.
        /// </summary>
        private readonly int[] _state = new int[56];
        private int _first;
        private int _second = 21;

        public Reference(int seed)
        {
            // Math.Abs throws on int.MinValue, so that seed counts as M.
            int next = 161803398 - (seed == int.MinValue ? M : Math.Abs(seed));
            int value = 1;
            _state[55] = next;
            for (int i = 1; i < 55; i++)
            {
                // 21 and 55 share no factor, so slots 1 to 54 are filled once each: 21, 42, 8 and
                // so on.
                int place = 21 * i % 55;
                _state[place] = value;
                value = Wrap(next - value);
                next = _state[place];
            }

            for (int pass = 0; pass < 4; pass++)
            {
                for (int i = 1; i < 56; i++)
                    _state[i] = Wrap(_state[i] - _state[1 + (i + 30) % 55]);
            }
        }

        public int Next()
        {
            _first = _first % 55 + 1;
            _second = _second % 55 + 1;
            int value = unchecked(_state[_first] - _state[_second]);
            return _state[_first] = Wrap(value == M ? M - 1 : value);
        }

        public int Next(int from, int below)
        {
            // The widest range, 4294967295, does not fit an int.
            long range = (long)below - from;
            if (range <= M)
                return from + (int)(Next() * (1.0 / M) * range);
            // One draw has too few values for such a range, so a second one picks the sign.
            int value = Next();
            if (Next() % 2 == 0)
                value = -value;
            return (int)(from + (long)((value + 2147483646.0) / 4294967293.0 * range));
        }

        private static int Wrap(int value) => value < 0 ? value + M : value;
    }
}
