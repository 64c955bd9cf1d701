/*
 * Shows milestone progress in an event by comparing two saved counters: milestoneIndex, how many
 * milestones are reached, and displayedMilestoneIndex, how many have been shown. Initialize
 * resolves the services, spawns the dots and the tap blocker, and draws the saved state; the other
 * steps depend on it. While the counters agree, MilestoneProgressEvent leads to UpdateProgress,
 * which draws the live state. While they differ, OnLateFrame calls CatchUp frame by frame: it
 * fills the bar, unlocks one reward, waits for the animation and goes on to the next. A routine of
 * its own renews the countdown every second.
 */
using System.Collections;
using Core;
using Core.Utils;
using Localization;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>
/// How far the player is in a timed event, and how long it still lasts. Milestones are reached whether anybody looks or not:
/// once the town is in view, the display catches up with them one by one, and takes no taps meanwhile.
/// </summary>
public class EventProgressDisplay : Component
{
    private static readonly WaitSeconds Second = new(1);

    [Authored]
    private Slider progressBar = null!;

    [Authored]
    private Picture background = null!;

    [Authored]
    private Label progressDisplay = null!;

    [Authored]
    private Label eventCountdownDisplay = null!;

    /// <summary>Takes the countdown's place when the time is up.</summary>
    [Authored]
    private SceneObject eventOverDisplay = null!;

    [Authored]
    private Template dotTemplate = null!;

    [Authored(Optional = true)]
    private float milestoneDotWidth = 16;

    [Authored(Optional = true)]
    private float minDotSpacing = 2;

    [Authored(Optional = true)]
    private float maxDotSpacing = 10;

    [Authored]
    private HorizontalGroup stageDisplayContainer = null!;

    [Authored]
    private Animator rewardUnlockAnimator = null!;

    [Authored]
    private Picture cardDisplayImage = null!;

    [Authored]
    private Button eventRewardsButton = null!;

    /// <summary>A phrase's key, or the text itself.</summary>
    [Authored(Optional = true), Phrase]
    private string allRewardsEarnedMessage = "All Rewards Earned";

    [Authored]
    private SceneObject rewardDisplayParent = null!;

    [Authored(Optional = true)]
    private SceneObject? glow;

    /// <summary>The seconds in which the bar fills.</summary>
    [Authored(Optional = true)]
    private float catchUpSliderSpeed = 1;

    [Authored]
    private Template catchUpBlocker = null!;

    [Authored(Optional = true)]
    private float rewardUnlockAnimationLength = 2.67f;

    private readonly List<StageDisplay> _dots = [];
    /// <summary>
    /// Null until Initialize creates it, which also keeps OnLateFrame idle until then.
    /// </summary>
    private SceneObject? _blocker;
    private IEventContent _content = null!;
    private IEventCalendar? _eventCalendar;
    private IEventSettings _eventSettings = null!;
    private ScreenManager _screenManager = null!;
    private IPlotPointService _plotPointService = null!;
    private string _gameCurrencySprite = "";
    /// <summary>
    /// The moment on GameTime.NowPrecise after which the next reward may come in.
    /// </summary>
    private double _nextRewardTime;
    private bool _playingRewardAnimation;

    private EventContentSavedData Saved => _content.eventContentSavedData;

    private int ActualCompletedMilestones => Saved.milestoneIndex;

    /// <summary>How many milestones have been shown as reached: never more than there are.</summary>
    private int CompletedMilestoneDisplayed
    {
        get
        {
            // Reading can also write: with 5 shown but only 3 reached, the saved counter is set
            // back to 3 and 3 is returned.
            if (Saved.displayedMilestoneIndex <= ActualCompletedMilestones) return Saved.displayedMilestoneIndex;
            Debug.LogWarning("Something went wrong and the Completed Milestone display index is greater than the actual amount");
            return Saved.displayedMilestoneIndex = ActualCompletedMilestones;
        }
        set => Saved.displayedMilestoneIndex = value;
    }

    /// <summary>
    /// The getter has already brought the shown count down to the reached one, so a difference
    /// means that milestones are still to be shown.
    /// </summary>
    private bool IsCatchingUp => CompletedMilestoneDisplayed != ActualCompletedMilestones;

    /// <summary>Null when all have been shown.</summary>
    private IMilestone? DisplayedMilestone => _content.milestones.ElementAtOrDefault(Math.Max(CompletedMilestoneDisplayed, 0));

    /// <summary>
    /// Catching up waits while this is false, so that no reward is played behind a dialog, another
    /// screen or a running plot point. A missing WelcomeBack instance counts as not showing.
    /// </summary>
    private bool IsTownInView =>
        WelcomeBack.Instance is not { ShowingWelcomeBack: true }
        && !_screenManager.AreModalsQueued
        && _screenManager.CurrentScreen == GameScreen.Type.MainScreen
        && !_plotPointService.plotPointController.isPlaying;

    public void Initialize(DependencyContainer container)
    {
        // The display works only with event content; with other content it stops here, before
        // anything is spawned.
        _content = container.Resolve<IContent>() as IEventContent
            ?? throw new InvalidCastException("Could not cast the current content to an EventContent type");
        _eventCalendar = container.Resolve<IEventCalendar>();
        _eventSettings = container.Resolve<IEventContentManager>().GetEventSettings(_content.contentData.id);
        _screenManager = container.Resolve<ScreenManager>();
        _plotPointService = container.Resolve<IPlotPointService>();
        _gameCurrencySprite = SpriteTag.Of(container.Resolve<EntityStats>().GameCurrency?.GetVisuals()?.SpriteAsset);

        SpawnDots();
        _blocker = catchUpBlocker.Create(active: IsCatchingUp);
        this.Listen<MilestoneProgressEvent>(container.Resolve<IActionManager>(), OnMilestoneProgress);
        background.Color = VisualDataManager.Instance.GetColorTheme().progressDisplayBackgroundColor;
        eventRewardsButton.Clicked.Add(() => _screenManager.ShowModal<StartEventModal>(forceToTopOfQueue: false));
        // OnEnabled starts no countdown while the calendar is unresolved, so an object that is
        // already active needs it started here. An inactive one gets it from OnEnabled later.
        if (Object.ActiveInTree) StartRoutine(CountDown());
        ShowStartingProgress();
    }

    /// <summary>What lights up the reward while the tips talk of it.</summary>
    public bool TryGetGlow(out SceneObject? glow) => (glow = this.glow) is not null;

    public void SetEventRewardsButtonInteractable(bool interactable) => eventRewardsButton.Interactable = interactable;

    protected override void OnEnabled()
    {
        // OnDisabled has stopped the routines, so the countdown begins anew each time.
        if (_eventCalendar is not null) StartRoutine(CountDown());
    }

    protected override void OnLateFrame()
    {
        if (!_blocker.Exists()) return;
        // The order of the conditions matters: CatchUp takes its step only when the town is in
        // view, and its result then decides on the blocker. The animation flag is asked too,
        // because after the last unlock the counters already agree while EnterNextReward is still
        // due.
        _blocker.SetActive((_playingRewardAnimation || IsCatchingUp) && IsTownInView && CatchUp());
    }

    protected override void OnDisabled()
    {
        // While the display is disabled, no frame step would switch the blocker off, and it would
        // go on taking taps.
        if (_blocker.Exists()) _blocker.SetActive(false);
        StopAllRoutines();
    }

    protected override void OnDestroyed()
    {
        if (_blocker.Exists()) _blocker.Destroy();
    }

    private static string Format(double amount) => Translator.FormatDoubleWithDigits(amount, 3, 100, roundDown: true, abbreviate: true);

    private void SpawnDots()
    {
        int count = _content.milestones.Length;
        // Shares the leftover width among the gaps. With the default sizes, 10 dots in a width of
        // 170 leave 10 / 9, about 1.1, which is raised to 2; a width of 300 gives about 15.6,
        // which is cut to 10.
        float spacing = (stageDisplayContainer.Rect.Width - milestoneDotWidth * count) / (count - 1);
        stageDisplayContainer.Spacing = MathF.Max(minDotSpacing, MathF.Min(spacing, maxDotSpacing));
        for (int i = 0; i < count; i++) _dots.Add(dotTemplate.Create<StageDisplay>(stageDisplayContainer.Node));
        RefreshDots();
    }

    private void RefreshDots()
    {
        // With 3 milestones shown, dots 0 to 2 are complete and the rest are not.
        for (int i = 0; i < _dots.Count; i++) _dots[i].SetGoalComplete(i < CompletedMilestoneDisplayed);
    }

    private void ShowStartingProgress()
    {
        if (DisplayedMilestone is not { } milestone)
        {
            ShowAllComplete();
            return;
        }
        // CatchUp moves the bar without saving each step, so the bar starts from the share that
        // was last saved, not from where a broken-off fill stood.
        progressBar.Value = Saved.displayedMilestoneProgress;
        ShowAmount(milestone, milestone.normalizedProgress);
        ShowReward(milestone);
    }

    /// <summary>
    /// A target of 2000 and a share of 0.25 give the amounts 500 and 2000, each then shortened by
    /// Format.
    /// </summary>
    private void ShowAmount(IMilestone milestone, float share) =>
        progressDisplay.Text = $"{_gameCurrencySprite}{Format(milestone.targetProgression * share)}/{Format(milestone.targetProgression)}";

    /// <summary>
    /// Only the first currency of the reward is pictured, so the list must hold at least one.
    /// </summary>
    private void ShowReward(IMilestone milestone) => cardDisplayImage.ShowIfAny(
        _eventSettings.GetMilestoneRewardPair(milestone.milestoneData.id).rewardCurrencies[0].currency?.GetVisuals()?.IconReward);

    private void ShowAllComplete()
    {
        progressBar.Value = Saved.displayedMilestoneProgress = 1;
        progressDisplay.Text = Translator.Phrase(allRewardsEarnedMessage);
        rewardDisplayParent.SetActive(false);
        // Levelling the counters ends any catching up, and must come before RefreshDots, which
        // reads the shown count.
        CompletedMilestoneDisplayed = ActualCompletedMilestones;
        RefreshDots();
    }

    private void OnMilestoneProgress(MilestoneProgressEvent progress)
    {
        // During catching up the bar belongs to the replay. EnterNextReward draws the live
        // progress once the counters agree.
        if (!IsCatchingUp && Object.ActiveInTree) UpdateProgress();
    }

    private void UpdateProgress()
    {
        if (_content.allMilestonesComplete || _content.activeMilestone is not { } milestone)
        {
            ShowAllComplete();
            return;
        }
        progressBar.Value = Saved.displayedMilestoneProgress = milestone.normalizedProgress;
        ShowAmount(milestone, milestone.normalizedProgress);
        RefreshDots();
    }

    /// <summary>One frame's step. Tells whether taps are to be kept off.</summary>
    private bool CatchUp()
    {
        if (_playingRewardAnimation)
        {
            if (GameTime.NowPrecise > _nextRewardTime) EnterNextReward();
            return true;
        }
        // A bar that is already full unlocks its reward at once, without filling again.
        if (progressBar.Value >= 1)
        {
            UnlockCurrentReward();
            return false;
        }
        // The step is counted in frames, not in elapsed time. At a target of 60 frames and a value
        // of 1, the bar fills in about 60 frames; a value of 2 makes it 120, so a greater number
        // is slower.
        progressBar.Value += progressBar.Max / GameTime.TargetFrameRate / catchUpSliderSpeed;
        if (DisplayedMilestone is { } milestone) ShowAmount(milestone, progressBar.Value);
        return true;
    }

    private void UnlockCurrentReward()
    {
        _playingRewardAnimation = true;
        // The counter goes up before the animation ends, so DisplayedMilestone already means the
        // next one, while the picture stays on the reward just earned until EnterNextReward.
        CompletedMilestoneDisplayed++;
        progressBar.Value = 0;
        RefreshDots();
        _nextRewardTime = GameTime.NowPrecise + rewardUnlockAnimationLength;
        rewardUnlockAnimator.SetTrigger("Exit");
    }

    private void EnterNextReward()
    {
        _playingRewardAnimation = false;
        Saved.displayedMilestoneProgress = 0;
        rewardUnlockAnimator.SetTrigger("Enter");
        if (DisplayedMilestone is { } milestone) ShowReward(milestone);
        // After the last replayed milestone, the bar jumps from zero to the live progress, or to
        // the message that all is earned.
        if (!IsCatchingUp) UpdateProgress();
    }

    private IEnumerator CountDown()
    {
        while (true)
        {
            // Without a current event the time counts as 0, which shows the event as over. The
            // loop goes on even then, so the countdown returns if an event with time left appears;
            // only OnDisabled ends it.
            float seconds = _eventCalendar!.CurrentEventCalendarItem?.SecondsUntilEnd ?? 0;
            eventCountdownDisplay.Object.SetActive(seconds > 0);
            eventOverDisplay.SetActive(seconds <= 0);
            if (seconds > 0) eventCountdownDisplay.Text = TimeConverter.PrettyTime(seconds);
            yield return Second;
        }
    }
}
