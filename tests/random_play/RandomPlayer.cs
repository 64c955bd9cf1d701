using Core;
using Tests.Tools.Playthrough;
using UI.Modals;

namespace Tests.RandomPlay;

/// <summary>Taps, scrolls, types and goes back without any aim, but prefers what it has tried least: so it finds every screen by itself.</summary>
internal sealed class RandomPlayer(WholeGame game, Hand hand, Random luck)
{
    private const int MostIdleTurns = 200;

    private readonly Dictionary<string, int> _tried = [];
    private int _idleTurns;

    /// <summary>The stages, screens and dialogs that have been open; an event's screens begin with "Event".</summary>
    public SortedSet<string> Seen { get; } = [];

    public void TakeTurn()
    {
        LookAround();
        if (game.Host.Dialogs is [var native, ..]) game.Host.Answer(native.Buttons[luck.Next(native.Buttons.Count)]);
        else if (luck.Next(8) == 0) DoSomethingElse();
        else if (TapSomething()) _idleTurns = 0;
        else if (++_idleTurns > MostIdleTurns) throw new StuckException("Nothing can be tapped");
        else hand.Wait(0.5);
    }

    private void LookAround()
    {
        if (Replies.IsLoading) return;
        Seen.Add(PexilLoader.Instance.CurrentStageId!);
        Seen.Add(Replies.Garden is not null ? "Garden" : (game.Stats.IsInEvent ? "Event" : "") + game.Screens.CurrentScreen);
        foreach (Modal dialog in SceneObject.FindAll<Modal>()) Seen.Add(dialog.GetType().Name);
    }

    private bool TapSomething()
    {
        // What lies beyond the edge of the screen is scrolled to, unless a dialog is in the way anyhow.
        bool mayScroll = !Replies.IsLoading && game.Sheet is null && game.Screens.IsCurrentGameScreenClear();
        foreach (Button button in Hand.Buttons.OrderBy(button => _tried.GetValueOrDefault(KeyOf(button)) * luck.NextDouble() + luck.NextDouble()))
        {
            string key = KeyOf(button);
            if (!Hand.Reaches(button) && !(mayScroll && button.Clickable() && button.GetInParents<ScrollView>() is not null)) continue;
            _tried[key] = _tried.GetValueOrDefault(key) + 1;
            if (hand.Seek(button)) return true;
        }
        return false;
    }

    /// <summary>The rows of a list count as one thing, and an event's buttons as new ones.</summary>
    private string KeyOf(Button button) =>
        $"{!Replies.IsLoading && game.Stats.IsInEvent} {string.Concat(button.Object.Path.Where(letter => !char.IsDigit(letter)))}";

    private void DoSomethingElse()
    {
        switch (luck.Next(6))
        {
            case 0:
                hand.Note("the back key");
                game.Host.PressKey(Key.Escape);
                break;
            case 1:
                game.Host.Type(luck.Next(2) == 0 ? "Robin" : "robin@lake.example");
                break;
            case 2:
                hand.Scroll(luck.Next(-12, 12));
                break;
            default:
                hand.Wait(luck.NextDouble() * 4);
                break;
        }
    }
}
