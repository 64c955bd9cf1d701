namespace Lantern;

/// <summary>The one shared random source. A test seeds it to make a run repeatable.</summary>
public static class Chance
{
    private static Random Source => ProcessState.Of<State>().Source;

    public static void Seed(int seed) => ProcessState.Of<State>().Source = new Random(seed);

    /// <summary>At least 0, below 1.</summary>
    public static double NextDouble() => Source.NextDouble();

    /// <summary>A whole number from <paramref name="from"/> up to, not including, <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => Source.Next(from, below);

    public static float Range(float from, float to) => from + (to - from) * (float)Source.NextDouble();

    private sealed class State
    {
        public Random Source = new(Environment.TickCount);
    }
}
