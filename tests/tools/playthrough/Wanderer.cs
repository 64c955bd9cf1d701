/*
 * Makes one move per call of TakeTurn, chosen by the first branch that fits the state of the game.
 * Whatever lies on top comes first, and Work is reached only when nothing else asks for attention.
 * Work claims goals, visits events, tends shops or starts a whim, a run of random taps that later
 * turns use up through a shared counter. The tap helpers tell whether they hit something, and Wait
 * turns that answer into game time.
 */
using Core;
using Tests.Tutorials;
using UI.Modals;
using UI.Screens;

namespace Tests.Tools.Playthrough;

/// <summary>Plays the whole game by taps: follows the tutorials, answers every dialog, works at the goals, and now and then tries whatever is there.</summary>
internal sealed class Wanderer(WholeGame game, Hand hand, Patron patron, Errands errands, Random luck)
{
    private const int TurnsInAnEvent = 25;

    private static readonly string[] WaysOn = ["ButtonComplete", "SkipButton", "ButtonRewards", "ButtonNext", "ButtonContinue", "ContinueButton"];
    private static readonly string[] WaysBack = ["Close", "Back"];

    private readonly Newcomer _newcomer = new(game);
    private int _whims, _turnsInEvent;

    /// <summary>The kinds of dialogs and screens that have been open.</summary>
    public SortedSet<string> Seen { get; } = [];

    public void TakeTurn()
    {
        // The order of the branches is the rule here. Whims are tested before the screen is, so
        // they may roam other screens, and GoBack leads home only when they are used up.
        if (game.Host.Dialogs is [var native, ..]) game.Host.Answer(native.Buttons[luck.Next(native.Buttons.Count)]);
        else if (game.Sheet is not null) Wait(hand.TapAny(Buttons().Where(button => button.Object.Name.StartsWith("Sheet", StringComparison.Ordinal) && luck.Next(4) == 0)));
        else if (!PexilLoader.Instance.IsLoaded) Wait(hand.TapAny(Buttons()));
        else if (game.Tutorials.isPlaying) FollowTutorial();
        else if (game.Screens.ActiveModal is { } dialog) Answer(dialog);
        else if (SceneObject.FindAny<BossBattleController>() is not null) Wait(GoOn() || hand.TapAny(Buttons()));
        else if (_whims > 0) FollowWhim();
        else if (game.Screens.CurrentScreen != GameScreen.Type.MainScreen) Wait(GoBack() || hand.TapAny(Buttons()));
        else Work();
    }

    private static List<Button> Buttons() => SceneObject.FindAll<Button>();

    private bool GoOn() => hand.TapAny(Buttons().Where(button => WaysOn.Contains(button.Object.Name)));

    private bool GoBack() => hand.TapAny(Buttons().Where(button => WaysBack.Contains(button.Object.Name)));

    /// <summary>
    /// A miss runs the game longer, which gives loading or an animation time to pass before the
    /// next try.
    /// </summary>
    private void Wait(bool hasTapped) => game.Host.Run(hasTapped ? 0.1 : 0.6);

    private void FollowTutorial()
    {
        // If the tutorial still plays after three seconds it may be waiting for something, so a
        // dialog is answered or, one time in eight, coins are given.
        _newcomer.PlayUntil(() => !game.Tutorials.isPlaying, TimeSpan.FromSeconds(3));
        if (!game.Tutorials.isPlaying || !PexilLoader.Instance.IsLoaded) return;
        if (game.Screens.ActiveModal is { } dialog) Answer(dialog);
        else if (luck.Next(8) == 0) patron.GiveCoins();
    }

    private void Answer(Modal dialog)
    {
        Seen.Add(dialog.GetType().Name);
        // Willing four times in five. The way back is tried in only a third of the cases where no
        // yes and no way on was hit, and a miss falls to any button.
        bool isWilling = luck.Next(5) > 0;
        if (isWilling && (hand.Tap(dialog.PositiveButton) || GoOn() || (luck.Next(3) == 0 && GoBack()))) Wait(true);
        else Wait(hand.TapAny(dialog.GetAllInChildren<Button>()) || hand.TapAny(Buttons()));
    }

    private void FollowWhim()
    {
        _whims--;
        Seen.Add(game.Screens.CurrentScreen.ToString());
        // Draws from -8 to 5, so over many whims the scrolling leans to the negative side.
        if (luck.Next(3) == 0) hand.Scroll(luck.Next(-8, 6));
        Wait(hand.TapAny(Buttons()));
    }

    /// <summary>
    /// With nothing to claim or visit, one turn in ten starts a whim of eight taps, three in ten
    /// pursue a goal (a third of the other nine), and six in ten tend the shops.
    /// </summary>
    private void Work()
    {
        if (!game.Screens.IsClearMainScreen()) Wait(hand.TapAny(Buttons()));
        else if (errands.Claim() || VisitEvent()) Wait(true);
        else if (luck.Next(10) == 0) _whims = 8;
        else if (luck.Next(3) == 0) errands.Pursue();
        else
        {
            patron.GiveCoins();
            errands.TendShops();
            Wait(false);
        }
    }

    private bool VisitEvent()
    {
        // Counts only turns that get here, so one that claimed a goal isn't included. The exit is
        // first tried on the 26th, then on each later one until the event is left.
        _turnsInEvent = game.Stats.IsInEvent ? _turnsInEvent + 1 : 0;
        if (game.Stats.IsInEvent) return _turnsInEvent > TurnsInAnEvent && hand.Tap("Event/Views/Exit");
        return hand.Tap("Event/Views/Claim") || (luck.Next(60) == 0 && hand.Tap("Event/Views/InProgress"));
    }
}
