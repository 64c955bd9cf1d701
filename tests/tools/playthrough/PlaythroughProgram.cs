using System.Diagnostics;
using Core;
using Tests.Tutorials;
using UI.Modals;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>One long game by taps, with tutorials, offers and absences: looks for dead ends, errors, warnings and growing memory.</summary>
internal sealed class PlaythroughProgram : IDisposable
{
    private const string Usage = """
        dotnet run --project tests -- playthrough [DAYS] [--from DAY] [--luck NUMBER] [--stay]
          --from  begins on that day, in place of a new game
          --luck  another number, other taps
          --stay  the program is only minimised and never ended, so that what it leaks adds up
        """;

    private const int FramesPerSecond = 10, TurnsPerVisit = 250, TurnsUntilStuck = 1500;

    private static readonly double[] HoursAway = [4, 6, 3, 10];

    private readonly Findings _findings = new();
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private readonly WholeGame _game;
    private readonly Random _luck;
    private readonly Hand _hand;
    private readonly Patron _patron;
    private readonly Errands _errands;
    private readonly Wanderer _player;
    private readonly bool _stays;
    private int _turns, _visits, _day, _goalsClaimed, _loads;
    private bool _wasLoaded = true;

    private PlaythroughProgram(int firstDay, int luck, bool stays)
    {
        (_luck, _stays, _day) = (new Random(luck), stays, firstDay);
        _game = new WholeGame(firstDay, tutorials: true, offers: true, at: Festivities.Regatta.AddDays(-3));
        _findings.Listen(_game.Host);
        (_hand, _patron) = (new Hand(_game, _luck), new Patron(_game));
        _errands = new Errands(_game, _hand, _patron, _luck);
        _player = new Wanderer(_game, _hand, _patron, _errands, _luck);
        _findings.LastTaps = () => _hand.Last;
    }

    private static MainSaveData Save => PlayerSaveState.Instance.Root.MainSave;

    private bool IsAtTheEnd => _player.Seen.Contains(nameof(ComingSoonModal));

    /// <summary>False after a dead end or an error.</summary>
    public static bool Run(string[] arguments)
    {
        (int lastDay, int firstDay, int luck, bool stays) = (int.MaxValue, 1, 1, false);
        for (int i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--from" when i + 1 < arguments.Length: firstDay = int.Parse(arguments[++i]); break;
                case "--luck" when i + 1 < arguments.Length: luck = int.Parse(arguments[++i]); break;
                case "--stay": stays = true; break;
                case var number when int.TryParse(number, out int days): lastDay = days; break;
                default: Console.WriteLine(Usage); return true;
            }
        }
        using var program = new PlaythroughProgram(firstDay, luck, stays);
        return program.Play(lastDay);
    }

    public void Dispose() => _game.Dispose();

    private bool Play(int lastDay)
    {
        Console.WriteLine("The player acts by taps alone, but is too simple to earn its way: each day's line says what it was given.");
        bool goesOn = true;
        while (goesOn && _day <= lastDay && !IsAtTheEnd) goesOn = PlayDay();
        Console.WriteLine("Seen: " + string.Join(", ", _player.Seen));
        _findings.Print();
        return goesOn && !_findings.HasErrors;
    }

    private bool PlayDay()
    {
        (int day, int claimed, int lastProgress) = (_day, _goalsClaimed, _turns);
        while (_day == day && !IsAtTheEnd)
        {
            GameTime.TargetFrameRate = FramesPerSecond;
            _player.TakeTurn();
            NoteProgress();
            if (_goalsClaimed != claimed) (claimed, lastProgress) = (_goalsClaimed, _turns);
            if (_turns - lastProgress > TurnsUntilStuck) return ReportDeadEnd();
            if (++_turns % TurnsPerVisit == 0 || _game.Host.HasQuit) Leave();
        }
        Console.WriteLine(
            $"Day {day} ends {_game.Host.Clock.GetUtcNow():MMM d HH:mm}, after {_watch.Elapsed.TotalSeconds:0} s and {_hand.Taps} taps, {_loads} loads; "
            + $"{GC.GetTotalMemory(forceFullCollection: true) >> 20} MB, {SceneObject.FindAll<Component>(inactive: true).Count} components; given: {_patron.Account()}");
        return true;
    }

    /// <summary>Not while the game loads: the save is empty then.</summary>
    private void NoteProgress()
    {
        if (_wasLoaded && !PexilLoader.Instance.IsLoaded) _loads++;
        _wasLoaded = PexilLoader.Instance.IsLoaded;
        if (!_wasLoaded) return;
        _day = int.Parse(Save.ContentSavedData.currentStageId?[^3..] ?? "1");
        _goalsClaimed = Save.CurrentStage?.goalSequenceSavedData.Sum(row => row?.GoalIndex ?? 0) ?? 0;
    }

    /// <summary>Wherever the player is: in a dialog, a tutorial or the contest.</summary>
    private void Leave()
    {
        var time = TimeSpan.FromHours(HoursAway[_visits++ % HoursAway.Length]);
        if (_game.Host.HasQuit || (!_stays && _luck.Next(3) == 0)) _game.Restart(time, killed: _luck.Next(3) == 0, () => _findings.Listen(_game.Host));
        else _game.Away(time);
    }

    private bool ReportDeadEnd()
    {
        _game.Host.Picture("dead_end");
        Console.WriteLine($"""
            STUCK on day {_day}{(_game.Stats.IsInEvent ? ", in an event" : "")} (pictures/dead_end.png)
              screen {_game.Screens.CurrentScreen}, dialog {_game.Screens.ActiveModal?.GetType().Name}, tutorial {_game.Sequence} {_game.Frame}
              goals: {_errands.OpenGoals}
              in reach: {string.Join(", ", SceneObject.FindAll<Button>().Where(Hand.Reaches).Select(button => button.Object.Name))}
              last taps: {string.Join("\n    ", _hand.Last)}
            """);
        return false;
    }
}
