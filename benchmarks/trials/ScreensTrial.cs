namespace Benchmarks;

/// <summary>Every other screen, left alone.</summary>
internal sealed class ScreensTrial : Trial
{
    public override Bar[] Bars => [.. Tour.Stops.Select(BarOf)];

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        using var visitor = new Visitor(dataFolder);
        var tour = new Tour(visitor) { Arrived = Rest };
        tour.Walk();
        tour.EndTheDay();

        void Rest(string stop)
        {
            if (!isWanted(BarOf(stop))) return;
            visitor.Window.Settle();
            visitor.Tell(BarOf(stop), visitor.Window.Cost(5), $"{GameTime.TargetFrameRate} frames a second");
        }
    }

    private static Bar BarOf(string stop) => Bar.PerSecond($"at rest: {stop}", 45);
}
