/*
 * Runs the long game from the command line and turns what happened into a list of faults, where an
 * empty list means success. Run reads the arguments and calls Judge, which has Play drive the
 * player day by day, then adds the experiences that were missed and the faults that the findings
 * hold. One Random, seeded by --luck, is shared by the game's chance, the hand and the player, so
 * a draw added or moved anywhere changes all that follows for the same number.
 */
using System.Diagnostics;
using Tests.Tutorials;

namespace Tests.Tools.Playthrough;

/// <summary>Plays one long game and judges it: no dead end, no error, no warning that repeats, nothing left out, and level memory.</summary>
internal sealed class PlaythroughProgram : IDisposable
{
    private const string Usage = """
        dotnet run --project tests -- playthrough [--luck NUMBER] [--restarts]
          --luck      another number, other taps and other cards
          --restarts  closes or kills the program at every other absence, in place of minimising it
        """;

    /// <summary>
    /// A ratio: 80 MB after day two and 120 MB at the end is exactly 1.5 and passes, 121 MB fails.
    /// </summary>
    private const double MostGrowth = 1.5;

    private readonly Findings _findings = new();
    private readonly Experiences _lived = new();
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private readonly WholeGame _game;
    private readonly Hand _hand;
    private readonly LongGame _player;

    private PlaythroughProgram(int seed, bool restarts)
    {
        var luck = new Random(seed);
        _game = WholeGame.Untouched(Festivities.Regatta.AddDays(-3), host =>
        {
            Chance.Seed(luck.Next());
            _findings.Listen(host);
        });
        _hand = new Hand(_game, luck);
        _player = new LongGame(_game, _hand, _lived, luck) { Restarts = restarts };
        // Set last because the hand needs the game first. As a function it gives the taps of the
        // moment it is asked, not those of now.
        _findings.LastTaps = () => _hand.Last;
    }

    /// <summary>
    /// Forces a full collection on each read, so that garbage not yet collected doesn't pass for
    /// growth.
    /// </summary>
    private static double Megabytes => GC.GetTotalMemory(forceFullCollection: true) / 1e6;

    /// <summary>False when anything is amiss.</summary>
    public static bool Run(string[] arguments)
    {
        (int luck, bool restarts) = (1, false);
        for (int i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                // A --luck at the very end has no number, fails the guard and falls through to the
                // usage text.
                case "--luck" when i + 1 < arguments.Length: luck = int.Parse(arguments[++i]); break;
                case "--restarts": restarts = true; break;
                default: Console.WriteLine(Usage); return false;
            }
        }
        using var program = new PlaythroughProgram(luck, restarts);
        List<string> faults = program.Judge();
        Console.WriteLine(faults.Count == 0 ? "The long game is sound." : string.Join('\n', faults.Select(fault => "FAILED: " + fault)));
        return faults.Count == 0;
    }

    public void Dispose() => _game.Dispose();

    private List<string> Judge()
    {
        List<string> faults = [];
        try
        {
            double growth = Play();
            if (growth > MostGrowth) faults.Add($"memory has grown to {growth:0.00} times what it was after day two");
        }
        catch (StuckException stuck)
        {
            // A dead end skips only the memory check; missed experiences and findings are still
            // added below.
            faults.Add(Describe(stuck));
        }
        Console.WriteLine("Answered: " + string.Join(", ", _player.Replies.Dialogs.Select(kind => $"{kind.Value} × {kind.Key}")));
        _findings.Print();
        if (_lived.Missing.Any()) faults.Add("never lived through: " + string.Join(", ", _lived.Missing));
        return [.. faults, .. _findings.Faults];
    }

    /// <summary>Tells by which factor the memory has grown since day two.</summary>
    private double Play()
    {
        double afterDayTwo = 0;
        _player.AgreeToTerms();
        while (!_player.IsLastDay)
        {
            // Taken before the day is played, so the report names that day even if playing it
            // moves the count on.
            int day = _player.Day;
            _player.PlayDay();
            if (day == 2) afterDayTwo = Megabytes;
            Report(day);
        }
        _player.Replies.GoToTown();
        // Entries read "stage: sequence", so two sequences of one stage count once. On day 5, five
        // different stages are needed.
        if (_player.Replies.Tutorials.Select(story => story.Split(':')[0]).Distinct().Count() >= _player.Day) _lived.Note(Experience.EveryMorningsStory);
        _player.PlayLastDay();
        Report(_player.Day);
        Console.WriteLine($"Memory: {afterDayTwo:0.0} MB after day two, {Megabytes:0.0} MB at the end");
        return Megabytes / afterDayTwo;
    }

    private void Report(int day) => Console.WriteLine(
        $"Day {day} ends {_game.Host.Clock.GetUtcNow():MMM d HH:mm}, after {_hand.Taps} taps and {_watch.Elapsed.TotalSeconds:0} s, with {Megabytes:0.0} MB");

    /// <summary>
    /// Has to run before Dispose, since it pictures and reads the game as it stands where the
    /// player got stuck.
    /// </summary>
    private string Describe(StuckException stuck)
    {
        _game.Host.Picture("dead_end");
        return $"""
            {stuck.Message}, on day {_player.Day}{(_game.Stats.IsInEvent ? ", in an event" : "")} (pictures/dead_end.png)
              screen {_game.Screens.CurrentScreen}, dialog {_game.Screens.ActiveModal?.GetType().Name}, tutorial {_game.Sequence} {_game.Frame}
              goals: {_player.Errands.OpenGoals}
              in reach: {string.Join(", ", Hand.Buttons.Where(Hand.Reaches).Select(button => button.Object.Name))}
              last taps: {string.Join("\n    ", _hand.Last)}
            """;
    }
}
