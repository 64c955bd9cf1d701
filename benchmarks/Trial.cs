namespace Benchmarks;

/// <summary>Measures some bars in a process of its own, so that none profits from what another has loaded or compiled.</summary>
internal abstract class Trial
{
    public static Trial[] All =>
        [new TownTrial(), new ScreensTrial(), new FirstPicturesTrial(), new HourTrial(), new StartTrial(), new ModelTrial()];

    public string Name => GetType().Name;

    public abstract Bar[] Bars { get; }

    /// <summary>When the town that it gets was last played.</summary>
    public virtual DateTimeOffset Time => FullTown.Time;

    /// <summary>Tells each of the wanted bars its figure.</summary>
    /// <param name="dataFolder">Holds the full town.</param>
    public abstract void Run(string dataFolder, Predicate<Bar> isWanted);
}
