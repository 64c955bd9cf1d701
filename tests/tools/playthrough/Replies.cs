using Core;
using Tests.Tutorials;
using UI;
using UI.Modals;
using UI.Screens;

namespace Tests.Tools.Playthrough;

/// <summary>Answers whatever the game puts in the player's way: says yes to dialogs, follows tutorials, and sits out loading.</summary>
internal sealed class Replies(WholeGame game, Hand hand, Random luck)
{
    private const int MostReplies = 1500, MostTriesOnFrame = 10;

    private static readonly string[] WaysOn = ["ButtonComplete", "SkipButton", "ButtonRewards", "ButtonNext", "ButtonContinue", "ContinueButton", "Continue", "ButtonCollect"];
    private static readonly string[] WaysBack = ["Close", "Back", "Cancel", "BaseButton"];

    private readonly Newcomer _newcomer = new(game);
    private int _triesOnFrame;

    /// <summary>Whether offers and questions are sent away, wherever a dialog lets one.</summary>
    public bool SaysNo { get; init; }

    /// <summary>How often each kind of dialog has been answered.</summary>
    public SortedDictionary<string, int> Dialogs { get; } = [];

    /// <summary>The tutorials that were followed to their end, as "day: sequence".</summary>
    public HashSet<string> Tutorials { get; } = [];

    public static CollectionsFeatureInitializer? Garden => SceneObject.FindAny<CollectionsFeatureInitializer>();

    public static bool IsLoading =>
        !PexilLoader.Instance.IsLoaded || SceneObject.FindAny<EventLoadingScreen>() is not null || SceneObject.FindAny<CollectionsLoadingScreen>() is not null;

    public int Count<T>() where T : Modal => Dialogs.GetValueOrDefault(typeof(T).Name);

    /// <summary>Until the player is free to do something else, on whichever screen that is.</summary>
    public void Settle() => Repeat(Reply);

    /// <summary>Until the town, or the event's, is in view with nothing over it.</summary>
    public void GoToTown() => Repeat(() => Reply() || StepTowardsTown());

    /// <summary>Goes to the screen of this tab of the footer, unless it is locked or the game leads elsewhere.</summary>
    public bool Open(string tab, GameScreen.Type screen)
    {
        Settle();
        if (game.Screens.CurrentScreen == screen) return true;
        GoToTown();
        if (!game.Sees($"Tabs/{tab}/On") || !hand.Tap("Tabs/" + tab)) return false;
        hand.Wait(0.3);
        Settle();
        return game.Screens.CurrentScreen == screen;
    }

    /// <summary>Taps it, if it can be reached, and answers all that follows.</summary>
    public bool Use(Button? button)
    {
        if (!hand.Seek(button)) return false;
        Settle();
        return true;
    }

    private static void Repeat(Func<bool> step)
    {
        for (int i = 0; step(); i++)
        {
            if (i == MostReplies) throw new StuckException("No tap leads on from here");
        }
    }

    private bool Reply()
    {
        if (game.Host.Dialogs is [var native, ..]) game.Host.Answer(native.Buttons[^1]);
        else if (game.Sheet is not null) Pause(hand.TapAny(Hand.Buttons.Where(button => button.Object.Name.StartsWith("Sheet", StringComparison.Ordinal) && luck.Next(4) == 0)));
        else if (IsLoading) hand.Wait(0.3);
        else if (SceneObject.FindAny<TermsAgreementModal>() is { } terms) Pause(hand.Tap(terms.Object.Name + "/Panel/Content/ButtonRow/ConfirmButton"));
        else if (Garden is { } garden) Stroll(garden);
        else if (game.Tutorials.isPlaying) FollowTutorial();
        else if (game.Screens.ActiveModal is { } dialog) Answer(dialog);
        else if (SceneObject.FindAny<BossBattleController>() is not null) Pause(TapOneOf(WaysOn) || hand.TapAny(Hand.Buttons));
        else if (!game.Screens.IsCurrentGameScreenClear()) Pause(TapOneOf(WaysOn));
        else return false;
        return true;
    }

    private bool StepTowardsTown()
    {
        if (game.Screens.IsClearMainScreen()) return false;
        if (game.Screens.CurrentScreen == GameScreen.Type.MainScreen) hand.Wait(0.3);
        else Pause(TapOneOf(WaysBack) || hand.TapAny(Hand.Buttons));
        return true;
    }

    private void Stroll(CollectionsFeatureInitializer garden)
    {
        hand.Wait(1);
        if (garden.ScreenManager.ActiveModal is { } dialog) Answer(dialog);
        else hand.Tap(garden.ExitButton);
    }

    private void FollowTutorial()
    {
        (string? sequence, string? frame, string? stage) = (game.Sequence, game.Frame, PexilLoader.Instance.CurrentStageId);
        hand.Wait(0.1);
        _triesOnFrame = _newcomer.PlayUntil(() => game.Frame != frame, TimeSpan.FromSeconds(3)) ? 0 : _triesOnFrame + 1;
        if (_triesOnFrame > 0 && game.Screens.ActiveModal is { } dialog) Answer(dialog);
        // What is pointed at may be done already, such as the free crate.
        else if (_triesOnFrame > MostTriesOnFrame) hand.Tap("NextFrame");
        if (game.Sequence != sequence || !game.Tutorials.isPlaying) Tutorials.Add($"{stage}: {sequence}");
    }

    private void Answer(Modal dialog)
    {
        // Never only one way: a yes may lead to the same question again.
        bool isWilling = luck.Next(12) > 0;
        Pause((SaysNo && TapOneOf(WaysBack)) || (isWilling && (hand.Tap(dialog.PositiveButton) || TapOneOf(WaysOn) || TapOneOf(WaysBack)))
            || hand.TapAny(dialog.GetAllInChildren<Button>()) || hand.TapAny(Hand.Buttons));
        if (!dialog.Exists()) Dialogs[dialog.GetType().Name] = Dialogs.GetValueOrDefault(dialog.GetType().Name) + 1;
    }

    private bool TapOneOf(string[] names) => hand.TapAny(Hand.Buttons.Where(button => names.Contains(button.Object.Name)));

    private void Pause(bool hasTapped)
    {
        if (!hasTapped) hand.Wait(0.5);
    }
}
