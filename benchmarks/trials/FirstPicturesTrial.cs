using System.Diagnostics;

namespace Benchmarks;

/// <summary>Opens every screen and every dialog for the first time since the start. The slowest of each counts.</summary>
internal sealed class FirstPicturesTrial : Trial
{
    private const int FramesOfOpening = 6;

    private static readonly Bar Screens = new("first picture: screens", 100, "ms"), Dialogs = new("first picture: dialogs", 100, "ms");

    public override Bar[] Bars => [Screens, Dialogs];

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        using var visitor = new Visitor(dataFolder);
        Dictionary<string, double> screens = [], dialogs = [];
        OpenDialogs(null);
        var tour = new Tour(visitor) { Opening = stop => screens[stop] = Wait(visitor.Window), Arrived = OpenDialogs };
        tour.Walk();
        tour.EndTheDay();
        Tell(Screens, screens);
        Tell(Dialogs, dialogs);

        void OpenDialogs(string? stop)
        {
            DialogOpener[] openers = [.. DialogOpener.All(visitor).Where(opener => opener.Place == stop)];
            if (!isWanted(Dialogs) || openers.Length == 0) return;
            foreach (DialogOpener opener in openers)
            {
                visitor.Window.Tap(opener.Prepare());
                dialogs[opener.Name] = Wait(visitor.Window);
                visitor.Window.SavePicture("dialog_" + opener.Name);
                if (opener.Dialog is not { Object.ActiveInTree: true }) throw new InvalidOperationException($"{opener.Name} isn't open.");
                opener.Dialog.Close();
                visitor.Window.Run(0.1);
            }
            visitor.ClearTheView();
        }

        void Tell(Bar bar, Dictionary<string, double> waits)
        {
            if (!isWanted(bar)) return;
            IEnumerable<string> slowest = waits.OrderByDescending(wait => wait.Value).Take(4).Select(wait => $"{wait.Key} {wait.Value:0}");
            visitor.Tell(bar, waits.Values.Max(), $"the slowest of {waits.Count}: {string.Join(", ", slowest)}");
        }
    }

    /// <summary>From a tap that has just missed a frame until the next one is shown. What is put off to later frames may not take longer either.</summary>
    private static double Wait(MeasuredWindow window)
    {
        long tapped = Stopwatch.GetTimestamp();
        window.Step();
        double wait = Stopwatch.GetElapsedTime(tapped).TotalMilliseconds;
        for (int i = 1; i < FramesOfOpening; i++)
        {
            window.Step();
            wait = Math.Max(wait, window.Working.TotalMilliseconds);
        }
        return wait;
    }
}
