using System.Numerics;

namespace Tests.Ui.Main;

/// <summary>
/// Plays the town as a person does: looks at what can be pressed, presses what helps most, and scrolls to what is out of sight.
/// It knows nothing of the model.
/// </summary>
internal sealed class Player(HeadlessHost host)
{
    // What a beginner does, the most tempting first.
    private static readonly string[] Wishes =
    [
        "ContinueButton", "CoolerOpenButton", "ButtonComplete", "SkipButton", "ConfirmButton", "ActionButtonAutomate",
        "GoalCollectButton", "BuyButton", "AutomateButton", "CollectButton", "UpgradeButton",
    ];

    private readonly List<Surface> _hits = [];
    private readonly Dictionary<string, int> _presses = [];
    private int _idleLooks;

    /// <summary>How often something of that name was pressed.</summary>
    public int Presses(string name) => _presses.GetValueOrDefault(name);

    /// <summary>Plays until it is so; false when that takes longer than the limit.</summary>
    public bool PlayUntil(Func<bool> isSo, TimeSpan limit)
    {
        DateTimeOffset end = host.Clock.GetUtcNow() + limit;
        while (!isSo())
        {
            if (host.Clock.GetUtcNow() > end) return false;
            if (!Wishes.Any(Press)) LookAround();
        }
        return true;
    }

    /// <summary>Presses the first button of that name that a finger can reach and that isn't grey.</summary>
    public bool Press(string name)
    {
        foreach (Button button in SceneObject.FindAll<Button>())
        {
            if (button.Object.Name != name || IsGrey(button) || Place(button) is not { } place) continue;
            _presses[name] = Presses(name) + 1;
            host.Tap(place);
            return true;
        }
        return false;
    }

    /// <summary>Whether there is such a button on the screen.</summary>
    public bool Sees(string name) => SceneObject.FindAll<Button>().Exists(button => button.Object.Name == name && Place(button) is not null);

    /// <summary>Follows the arrows; without one, now and then strolls down the town and up again.</summary>
    private void LookAround()
    {
        bool hasFollowed = Press("ButtonUpArrow") || Press("ButtonDownArrow");
        if (!hasFollowed && ++_idleLooks % 5 == 0) host.Scroll(host.ScreenSize / 2, _idleLooks / 20 % 2 == 0 ? -3 : 3);
        host.Run(hasFollowed ? 1.2 : 1);
    }

    private static bool IsGrey(Button button) => !button.IsInteractable() || button.Get<Picture>()?.Sprite?.Name.Contains("grey") == true;

    private Vector2? Place(Button button)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Rect.WorldCorners(corners);
        Vector2 place = Camera.Main!.WorldToScreen((corners[0] + corners[2]) / 2);
        HitTest.All(place, _hits);
        return _hits is [var top, ..] && top.Object.Node.IsChildOf(button.Node) ? place : null;
    }
}
