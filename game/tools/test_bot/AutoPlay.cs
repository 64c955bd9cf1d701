using Core;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tools;

/// <summary>
/// Plays the game unattended, on a test lab's device or when its preference is set, and quits after twenty minutes.
/// It knows most buttons by their names.
/// </summary>
public partial class AutoPlay : Component
{
    private const float END_AT_SECONDS = 1200;
    private const float QuickPressDelay = 0.1f;
    private const string Pref_AutoPlayRunning = "AutoPlay.Running";
    private const string BuyButtonPath = "Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton";

    private static readonly string[] FirstButtons = ["CoolerOpenButton", "ButtonComplete", "ButtonContinue", "GiverButton", "ConfirmButton"];

    private static readonly string[] FirstBusinesses =
        ["GeneratorPanel_mg01_generator01", "GeneratorPanel_mg01_generator02", "GeneratorPanel_mg02_generator01", "GeneratorPanel_mg02_generator02"];

    private static readonly string[] _wildCardButtons =
        ["BaseButton", "ContinueButton", "ButtonContinue", "ButtonBG", "ButtonNext", "ButtonRewards", "ButtonComplete", "ButtonCollect", "CoolerOpenButton"];

    /// <summary>Marks where the bot taps.</summary>
    [Authored]
    private SceneObject _pointer = null!;

    /// <summary>In seconds without a tap.</summary>
    [Authored(Optional = true)]
    private int _wildCardButtonDelay = 10;

    [Authored(Optional = true)]
    private float _simulatedPressDelay = 0.5f;

    private bool _running;
    private float _startTime, _nextSimulatedPressTime, _nextWildCardButtonPress;

    public static bool Running
    {
        get => Instance._running;
        set => Instance.SetRunning(value);
    }

    /// <summary>Real seconds since it was last started.</summary>
    public static float Elapsed => GameTime.RealNow - Instance._startTime;

    /// <summary>Whether it runs from the next start on.</summary>
    public static bool RunningSetting
    {
        get => Preferences.GetNumber(Pref_AutoPlayRunning) == 1;
        set => Preferences.SetNumber(Pref_AutoPlayRunning, value ? 1 : 0);
    }

    private static AutoPlay Instance => ProcessState.Of<State>().Instance ?? throw new InvalidOperationException("No scene has brought the bot yet.");

    private static bool IsGoalClaimable => IsActive("GoalCollectButton");

    public void SetRunning(bool running)
    {
        RunningSetting = Enabled = _running = running;
        _pointer.SetActive(running);
        if (running) _startTime = GameTime.RealNow;
    }

    /// <summary>Earns a little unless a goal can be claimed, and tells whether one can.</summary>
    public bool GrindUntilGoalAvailable()
    {
        if (IsGoalClaimable) return true;
        BuyUpgrade();
        CollectCash();
        return IsGoalClaimable;
    }

    /// <summary>Opens a claimable goal's dialog, or else accepts the open one and says so.</summary>
    public bool HandleGoal()
    {
        if (IsGoalClaimable)
        {
            OpenClaimableGoal();
            return false;
        }
        if (!AcceptGoal() && !PressButton("CoolerOpenButton")) throw new InvalidOperationException("Dont know how to handle closing this goal modal");
        Log("Accepted goal");
        return true;
    }

    protected override void OnStarted()
    {
        ProcessState.Of<State>().Instance = this;
        Running = GoogleTestLab.IsInTestLab || RunningSetting;
    }

    protected override void OnFrame()
    {
        if (!_running) return;
        if (GameTime.Now >= END_AT_SECONDS) App.Quit();
        if (GameTime.Now < _nextSimulatedPressTime) return;
        _nextSimulatedPressTime = GameTime.Now + _simulatedPressDelay;

        if (ClaimRewards() || GetThroughShows() || OpenFirstBusinesses() || AnswerDialogs() || GrowBusinesses()) return;
        CollectCash();
        if (FollowTutorialPointer() || Continue() || PressButton("CollectButtonFull") || PressButton("ButtonUpArrow")) return;
        if (GameTime.RealNow >= _nextWildCardButtonPress) PressWildCard();
    }

    private static void Log(string action) => Debug.Log("[AutoPlay] " + action);

    private static bool IsActive(string name) => SceneObject.Find(name) is not null;

    private static IEnumerable<Button> ButtonsNamed(string name) => SceneObject.FindAll<Button>().Where(button => button.Object.Name == name);

    private static bool KnockCrateOpen()
    {
        if (SceneObject.Find("Main_Coolers_HockeyStick")?.Get<HockeyStickController>() is not { State: HockeyStickController.HockeyStickState.Idle } stick) return false;
        stick.State = HockeyStickController.HockeyStickState.Firing;
        Log("Used hockey stick");
        return true;
    }

    private static bool FollowTutorialPointer()
    {
        if (SceneObject.FindAny<PlotPointController>() is not { isPlaying: true } || SceneObject.FindAny<ActionIndicator>() is not { } pointer) return false;
        Button? button = pointer.GetInParents<Button>() ?? pointer.Node.Parent?.Object.GetInChildren<Button>();
        button?.Clicked.Invoke();
        return button is not null;
    }

    private static void PressWildCard()
    {
        if (SceneObject.FindAll<Button>().Find(button => _wildCardButtons.Contains(button.Object.Name)) is not { } wildCard) return;
        Log($"Autoplayer stuck, wildcard button press on '{wildCard.Object.Name}'");
        wildCard.Press();
    }

    private bool ClaimRewards() =>
        IsGoalClaimable && (OpenClaimableGoal() || PressButton("GoalCollectButton"))
        || FirstButtons.Any(name => PressButton(name))
        || PressNestedButton("ButtonContinue", "ButtonBG")
        || AcceptGoal()
        || KnockCrateOpen();

    // The one of this goal: with another's, the bot would open and close its dialog for ever.
    private bool OpenClaimableGoal() => PressButton(
        SceneObject.Find("GoalCollectButton")?.GetInParents<GoalDisplay>()?.Node.Find("OpenGoalModalButton")?.Object, "Pressed button - OpenGoalModalButton");

    private bool AcceptGoal() => PressNestedButton("GoalInfoModal(Clone)", "Content/Footer/Button");

    private bool GetThroughShows() =>
        PressButton("SkipButton")
        || PressNestedButton("BattleEndScreen", "ButtonNext")
        || PressButton("ButtonRewards")
        || PressNestedButton("BattleTip", "Background/Button");

    private bool OpenFirstBusinesses() => FirstBusinesses.Any(row => PressNestedButton(row, BuyButtonPath));

    // A purchase is always declined.
    private bool AnswerDialogs() =>
        PressComponentButton<GeneralUpgradeSuccessModal>(dialog => dialog.PositiveButton, "upgrade success modal close")
        || PressComponentButton<EducationModalNewStage>(dialog => dialog.PositiveButton, "new day confirmed")
        || PressComponentButton<PromoIntroModal>(dialog => dialog.PositiveButton, "promo into closed")
        || PressComponentButton<PromotionConfirmationModal>(dialog => dialog.NegativeButton, "promo confirmation closed")
        || PressComponentButton<PromotionConfirmationMissOutModal>(dialog => dialog.PositiveButton, "promo miss out closed");

    private bool GrowBusinesses() =>
        !GameSettings.UpgradeMax && PressComponentButton<MainScreen>(screen => screen.UpgradeMode, "Enabled MAX upgrades")
        || Automate()
        || FollowHint()
        || BuyUpgrade();

    private bool Automate() =>
        PressButton("ActionButtonAutomate")
        || SceneObject.FindAll<GeneratorRow>().Exists(row => row.Generator.CanAutomate() && PressButton(row.AutomateButton, "automate generator"));

    private bool FollowHint() =>
        SceneObject.FindAny<SmartActionIndicator>()?.EvaluateOptimalTarget() is var (button, kind) && PressButton(button, $"Smart Play Prompt {kind}");

    private bool BuyUpgrade() => PressButton(ButtonsNamed("UpgradeButton").FirstOrDefault(), "purchased upgrade");

    private void CollectCash()
    {
        foreach (Button button in ButtonsNamed("CollectButton")) PressButton(button, "Collected cash");
    }

    private bool Continue()
    {
        if (PressButton("ContinueButton")) return true;
        if (!PressButton("ContinueButton", forceWorldSpace: true)) return false;
        _nextSimulatedPressTime = GameTime.Now + QuickPressDelay;
        return true;
    }

    private sealed class State
    {
        public AutoPlay? Instance;
    }
}
