using UI;
using Vuxo.Audio;

namespace Benchmarks;

/// <summary>The full town, as it runs all day.</summary>
internal sealed class TownTrial : Trial
{
    // Time for two saves and a flight of the plane.
    private const double SecondsOfPlay = 75;
    private const double SecondsOfFlight = 11;

    private static readonly Bar Play = Bar.PerSecond("town: play among the shops", 45), Quay = Bar.PerSecond("town: play at the quay", 45);
    private static readonly Bar Silent = Bar.PerSecond("town: play with sound switched off", 30), Holes = new("town: holes in the music", 0, "a minute");
    private static readonly Bar Plane = Bar.PerSecond("town: while the plane flies", 90), Scrolling = Bar.PerSecond("town: scrolling", 90);
    private static readonly Bar Minimised = Bar.PerSecond("town: minimised", 5);
    private static readonly Bar Update = new("town: update and layout", 0.3, "ms a frame"), Allocation = new("town: allocation", 0, "bytes a frame");

    public override Bar[] Bars => [Play, .. SilentSpeaker.IsInstalled ? [Holes] : Array.Empty<Bar>(), Silent, Update, Allocation, Plane, Quay, Scrolling, Minimised];

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        using var visitor = new Visitor(dataFolder);
        MeasuredWindow window = visitor.Window;
        LookAt(visitor, 0.25f);
        if (isWanted(Play) || isWanted(Update)) MeasurePlay(visitor);
        if (isWanted(Holes)) visitor.Tell(Holes, SilentSpeaker.CountHoles(() => window.Run(60)));
        if (isWanted(Silent))
        {
            SwitchSound(false);
            window.Settle();
            // The device is kept for a moment after the last sound.
            window.Run(10);
            visitor.Tell(Silent, window.Cost(SecondsOfPlay));
            SwitchSound(true);
        }
        if (isWanted(Allocation)) MeasureAllocation(visitor);
        if (isWanted(Plane))
        {
            SceneObject.FindAny<AirplaneController>()!.ShowPlane();
            double first = window.Cost(SecondsOfFlight / 2);
            window.SavePicture("plane");
            visitor.Tell(Plane, (first + window.Cost(SecondsOfFlight / 2)) / 2);
        }
        if (isWanted(Quay))
        {
            LookAt(visitor, 0);
            visitor.Tell(Quay, window.Cost(20));
        }
        if (isWanted(Scrolling))
        {
            window.Settle(visitor.Scroll);
            visitor.Tell(Scrolling, window.Cost(10, visitor.Scroll));
        }
        if (!isWanted(Minimised)) return;
        window.SetMinimised(true);
        window.Settle();
        visitor.Tell(Minimised, window.Cost(20));
    }

    /// <param name="height">From 0 at the lake to 1 at the hilltop.</param>
    private static void LookAt(Visitor visitor, float height)
    {
        visitor.Screens.GetActiveScreen!.AnchorHandler!.GoToPosition(height);
        visitor.Window.Settle();
    }

    private static void SwitchSound(bool on)
    {
        Sounds.EnableMusic(on);
        Sounds.EnableEffects(on);
    }

    private static void MeasurePlay(Visitor visitor)
    {
        (TimeSpan updating, int frames) = (TimeSpan.Zero, 0);
        double cost = visitor.Window.Cost(SecondsOfPlay, () => (updating, frames) = (updating + visitor.Window.Updating, frames + 1));
        if (!visitor.Screens.IsClearMainScreen()) throw new InvalidOperationException("Something has come between the player and the town.");
        visitor.Tell(Play, cost, $"{visitor.Stats.StageGenerators.Count} shops, {frames / SecondsOfPlay:0} frames a second, {(SilentSpeaker.IsInstalled ? "music on" : "no sound device")}");
        visitor.Tell(Update, updating.TotalMilliseconds / frames);
    }

    /// <summary>Polls and saves can't be seen from here. They fall into some four frames a second, so the costliest fifth is left out.</summary>
    private static void MeasureAllocation(Visitor visitor)
    {
        Label[] labels = [.. SceneObject.FindAll<Label>(inactive: true)];
        string[] texts = [.. labels.Select(label => label.Text)];
        List<long> bytes = [];
        visitor.Window.Run(15, () =>
        {
            string[] before = texts;
            texts = [.. labels.Select(label => label.Text)];
            if (texts.SequenceEqual(before)) bytes.Add(visitor.Window.Bytes);
        });
        if (bytes.Count < 30) return;
        bytes.Sort();
        visitor.Tell(Allocation, bytes[bytes.Count * 4 / 5], $"{bytes.Count(count => count == 0)} of {bytes.Count} frames without a new text took none");
    }
}
