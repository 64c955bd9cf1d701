using System.Numerics;
using Quarn.Framework;
using UI;
using Veltrane;

namespace Tests.Tutorials;

/// <summary>
/// Has never seen such a game: taps where a hand points, what has turned green, and a dialog's main button, and reads on.
/// Looks round the town when nothing has called for a while.
/// </summary>
internal sealed class Newcomer(WholeGame game, string? pictures = null)
{
    private const int Patience = 10;

    private readonly HashSet<string> _pictured = [];
    private int _idle, _scrollsBy = -5;

    /// <summary>The frames that were on the screen for a moment, in order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>False when that takes longer than the limit.</summary>
    public bool PlayUntil(Func<bool> isSo, TimeSpan limit)
    {
        DateTimeOffset end = game.Host.Clock.GetUtcNow() + limit;
        while (!isSo())
        {
            if (game.Host.Clock.GetUtcNow() > end) return false;
            if (game.Frame is { } frame && Seen.LastOrDefault() != frame) Read(frame);
            else if ((game.Tutorials.isPlaying && FollowPointer()) || TapWhatIsReady() || FollowPointer() || ReadOn() || EmptyTill()) _idle = 0;
            else if (++_idle % Patience == 0) LookRound();
            else game.Host.Run(0.3);
        }
        return true;
    }

    private void Read(string frame)
    {
        Seen.Add(frame);
        game.Host.Run(frame == "start_hints" ? 0 : 2.2);
        if (pictures is not null && game.Frame == frame && _pictured.Add(frame)) game.Look(game.Tutorials, $"{pictures}_{_pictured.Count:00}_{frame}");
    }

    private bool FollowPointer() => SceneObject.FindAll<ActionIndicator>().Exists(pointer =>
        pointer.GetInChildren<Picture>() is not null
        && pointer.Node.Parent!.Object.GetAllInChildren<Button>().Exists(button => Tap(Finger.Reach(button, pointer.Node.Position))));

    private bool TapWhatIsReady() =>
        Tap(game.Screens.ActiveModal?.PositiveButton)
        || Tap(SceneObject.Find("CoolerModal(Clone)/Overlay/SkipButton")?.Get<Button>())
        || SceneObject.FindAll<GoalDisplay>().Exists(goal => Tap(goal.GoalButton))
        || SceneObject.FindAll<GeneratorRow>().Exists(row => row.Generator.CanAutomate() && Tap(row.AutomateButton))
        || Tap(SceneObject.FindAny<StageProgressDisplay>()?.GiverButton)
        || SceneObject.FindAny<BossBattleController>()?.GetAllInChildren<Button>().Exists(Tap) == true;

    private void LookRound()
    {
        if (SceneObject.FindAny<GeneratorRow>()?.GetInParents<ScrollView>() is not { } town) return;
        float before = town.VerticalPosition;
        game.Host.Scroll(game.Host.ScreenSize / 2, _scrollsBy);
        if (town.VerticalPosition == before) _scrollsBy = -_scrollsBy;
    }

    private bool EmptyTill() => SceneObject.FindAll<GeneratorRow>().Exists(row => Tap(row.CollectButton));

    /// <summary>Only from a frame that waits for nothing that could be seen.</summary>
    private bool ReadOn() =>
        game.Tutorials.isPlaying
        && game.Tutorials.actions[game.Tutorials.currentFrameIndex].All(
            action => action.state != PlotPointActionState.Processing || action.data is ActionIndicatorActionData { HidePointer: true })
        && Tap(SceneObject.Find("NextFrame")?.Get<Button>());

    private bool Tap(Button? button) => button is not null && Tap(Finger.Reach(button));

    private bool Tap(Vector2? place)
    {
        if (place is not null) game.Host.Tap(place.Value);
        return place is not null;
    }
}
