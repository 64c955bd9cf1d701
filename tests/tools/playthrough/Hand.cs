using System.Numerics;
using Tests.Tutorials;

namespace Tests.Tools.Playthrough;

/// <summary>Taps only what a finger can reach, scrolls to the rest, and remembers its last taps.</summary>
internal sealed class Hand(WholeGame game, Random luck)
{
    // Nothing is drawn, so few frames are enough.
    private const int FramesPerSecond = 10;
    private const int Remembered = 16, MostScrolls = 20;

    // They would put another game in the place of this one.
    private static readonly string[] Taboo = ["Delete", "TakeCloud"];

    private readonly Queue<string> _last = [];

    public int Taps { get; private set; }

    public IEnumerable<string> Last => _last;

    public static List<Button> Buttons => SceneObject.FindAll<Button>();

    /// <summary>The first button on or in the active object of this name or end of a path.</summary>
    public static Button? Find(string name) => SceneObject.Find(name)?.GetInChildren<Button>();

    public static bool Reaches(Button? button) => button is { Object.ActiveInTree: true } && Finger.Reach(button) is not null;

    public bool Tap(string name) => Tap(Find(name));

    public bool Tap(Button? button)
    {
        if (button is not { Object.ActiveInTree: true } || Finger.Reach(button) is not { } place) return false;
        if (Array.Exists(Taboo, button.Object.Name.Contains)) return false;
        Note(button.Object.Path);
        Taps++;
        game.Host.Tap(place);
        Wait(0.1);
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
            float above = Camera.Main!.WorldToScreen(button.Node.Position).Y - game.Host.ScreenSize.Y / 2;
            if (Math.Abs(above) < 100 || game.Screens.ActiveModal is not null) break;
            Scroll(above / 100);
        }
        return false;
    }

    public void Scroll(float notches)
    {
        game.Host.Scroll(game.Host.ScreenSize * new Vector2(0.5f, 0.45f), notches);
        Wait(0.3);
    }

    public void Wait(double seconds)
    {
        // Each time anew: the game asks for more frames now and then.
        GameTime.TargetFrameRate = FramesPerSecond;
        game.Host.Run(seconds);
    }

    /// <summary>Puts something else that happened among the last taps.</summary>
    public void Note(string what)
    {
        _last.Enqueue(what);
        if (_last.Count > Remembered) _last.Dequeue();
    }
}
