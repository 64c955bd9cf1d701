using System.Numerics;
using Tests.Tutorials;

namespace Tests.Tools.Playthrough;

/// <summary>Taps only what a finger can reach, scrolls to the rest, and remembers its last taps.</summary>
internal sealed class Hand(WholeGame game, Random luck)
{
    private const int Remembered = 16, MostScrolls = 14;

    // They would put another game in the place of this one.
    private static readonly string[] Taboo = ["Delete", "TakeCloud"];

    private readonly Queue<string> _last = [];

    public int Taps { get; private set; }

    public IEnumerable<string> Last => _last;

    public static bool Reaches(Button button) => button.Object.ActiveInTree && Finger.Reach(button) is not null;

    public bool Tap(string name) => Tap(SceneObject.Find(name)?.GetInChildren<Button>());

    public bool Tap(Button? button)
    {
        if (button is not { Object.ActiveInTree: true } || Finger.Reach(button) is not { } place) return false;
        if (Array.Exists(Taboo, button.Object.Name.Contains)) return false;
        _last.Enqueue(button.Object.Path);
        if (_last.Count > Remembered) _last.Dequeue();
        Taps++;
        game.Host.Tap(place);
        game.Host.Run(0.2);
        return true;
    }

    /// <summary>One of these, by chance.</summary>
    public bool TapAny(IEnumerable<Button> buttons) => buttons.OrderBy(_ => luck.Next()).Any(Tap);

    /// <summary>Turns the wheel until the button is there, and taps it.</summary>
    public bool Seek(Button? button)
    {
        for (int i = 0; i < MostScrolls && button is { Object.ActiveInTree: true } && button.Clickable(); i++)
        {
            if (Tap(button)) return true;
            Vector2 middle = game.Host.ScreenSize / 2;
            float above = Camera.Main!.WorldToScreen(button.Node.Position).Y - middle.Y;
            if (Math.Abs(above) < 100 || game.Screens.IsPlayerOccupied()) break;
            Scroll(above / 150);
        }
        return false;
    }

    public void Scroll(float notches)
    {
        game.Host.Scroll(game.Host.ScreenSize / 2, notches);
        game.Host.Run(0.3);
    }
}
