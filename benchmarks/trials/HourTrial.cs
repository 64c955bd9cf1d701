namespace Benchmarks;

/// <summary>
/// An hour in the window: every frame, save and poll of it, but without the waits between the frames.
/// The player scrolls and walks through all screens twice in its first half, and leaves the town alone in the second.
/// </summary>
internal sealed class HourTrial : Trial
{
    private const int Quarters = 4;

    private static readonly Bar Memory = new("memory: after an hour", 220, "MiB"), Growth = new("memory: growth in the second half", 8, "MiB");

    public override Bar[] Bars => [Memory, Growth];

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        using var visitor = new Visitor(dataFolder, new ManualClock(FullTown.Time));
        double[] memory = new double[Quarters];
        for (int quarter = 0; quarter < Quarters; quarter++)
        {
            DateTime end = Clock.UtcNow.AddHours(1.0 / Quarters);
            if (quarter < Quarters / 2) LookAround(visitor);
            visitor.Window.Run((end - Clock.UtcNow).TotalSeconds);
            memory[quarter] = Environment.WorkingSet / (1024.0 * 1024);
        }
        visitor.Tell(Memory, Math.Round(memory[^1]), $"by quarters: {string.Join(", ", memory.Select(size => Math.Round(size)))}");
        visitor.Tell(Growth, Math.Round(memory[^1] - memory[Quarters / 2 - 1]));
    }

    private static void LookAround(Visitor visitor)
    {
        visitor.ClearTheView();
        visitor.Window.Run(10, visitor.Scroll);
        new Tour(visitor).Walk();
    }
}
