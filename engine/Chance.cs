namespace Lantern;

/// <summary>The one shared random source. A test seeds it to make a run repeatable.</summary>
public static class Chance
{
    private static Random Source => ProcessState.Of<State>().Source;

    public static void Seed(int seed)
    {
        State state = ProcessState.Of<State>();
        state.Source = new Random(seed);
        // The next start on the same data folder must not make the same ids again.
        state.Ids = new SeededIds(unchecked((seed * 31) + (int)(Clock.UtcNow.Ticks / TimeSpan.TicksPerMillisecond)));
    }

    /// <summary>At least 0, below 1.</summary>
    public static double NextDouble() => Source.NextDouble();

    /// <summary>A whole number from <paramref name="from"/> up to, not including, <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => Source.Next(from, below);

    public static float Range(float from, float to) => from + (to - from) * (float)Source.NextDouble();

    /// <summary>An id that nothing else has. Can be asked for on any thread.</summary>
    /// <param name="use">What it is for. Each use has ids of its own, so that threads don't mix up one another's in a seeded run.</param>
    public static Guid NewId(string use = "") => ProcessState.Of<State>().Ids?.Next(use) ?? UnseededId();

#pragma warning disable RS0030 // Here the ban leads.
    private static Guid UnseededId() => Guid.NewGuid();
#pragma warning restore RS0030

    private sealed class State
    {
        public Random Source = new(Environment.TickCount);
        public SeededIds? Ids;
    }

    private sealed class SeededIds(int seed)
    {
        private readonly Dictionary<string, Random> _sources = [];

        public Guid Next(string use)
        {
            Span<byte> id = stackalloc byte[16];
            lock (_sources)
            {
                if (!_sources.TryGetValue(use, out Random? source))
                    _sources.Add(use, source = new Random(use.Aggregate(seed, (sum, letter) => unchecked((sum * 31) + letter))));
                source.NextBytes(id);
            }
            return new Guid(id);
        }
    }
}
