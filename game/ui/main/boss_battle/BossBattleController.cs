/*
 * Runs the tapping contest from the crate's drop to the time-up message. Initialize hides the
 * later scenes and starts the drop; the crate's clip reports back through CoolerDropComplete, and
 * a countdown, preceded by a tip on the first stage, ends in CountDownComplete. From there two
 * sources feed Gain: the player's taps and the one-second steps of StepTimer. Gain moves the
 * levels on until either the time or the levels run out, and BattleEnd then hands over to
 * ShowRewards. _state and _inBattle keep late calls from ending the contest twice.
 */
using System.Numerics;
using Core;
using Core.Utils;
using Localization;
using UI;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;

/// <summary>
/// The end of a day: a crate drops, and the player has a few seconds to tap it through the levels of the stage's ascension
/// reward. Nothing is kept of the contest itself, so whoever quits before collecting plays it again.
/// </summary>
public partial class BossBattleController : Component
{
    private const int CountDownSeconds = 3, StagesWithReminder = 5, TapsWithReminder = 10;

    [Authored]
    private SceneObject battleScene = null!;

    [Authored]
    private SceneObject coolerParent = null!;

    [Authored]
    private SceneObject coolerDrop = null!;

    /// <summary>Off until the crate is to drop. Has the triggers "Tap" and "Idle".</summary>
    [Authored]
    private Animator coolerDropAnim = null!;

    [Authored]
    private Animator coolerLevelCompleteAnim = null!;

    [Authored]
    private Animator coolerLevelEffectAnim = null!;

    [Authored]
    private SceneObject tapReminder = null!;

    [Authored]
    private SceneObject timesUpModal = null!;

    [Authored]
    private BossBattleTipDisplay tipDisplay = null!;

    [Authored]
    private CountDownModal countDownModal = null!;

    [Authored]
    private Node chugEffectParent = null!;

    [Authored]
    private Template chugEffectTemplate = null!;

    [Authored]
    private Label timerDisplay = null!;

    [Authored]
    private Label earnedLevelDisplay = null!;

    [Authored]
    private Label giverPowerDisplay = null!;

    [Authored]
    private Slider progressSlider = null!;

    [Authored]
    private Button tapArea = null!;

    [Authored(Optional = true)]
    private float battleLength = 15;

    [Authored(Optional = true)]
    private float timesUpDelay = 2;

    [Authored(Optional = true)]
    private float chugSpawnDelay = 0.25f;

    /// <summary>The tap at which the crowd cheers.</summary>
    [Authored(Optional = true)]
    private int randomCalloutTapCount = 50;

    [Authored]
    private string soundMusic = null!;

    [Authored]
    private string soundProgress = null!;

    [Authored]
    private string soundRandomCallout = null!;

    [Authored(Optional = true)]
    private string earnedRewardTextPrefix = "x";

    /// <summary>
    /// Two separate timers, because both can be pending at once: after an early win the next timer
    /// step is still due while the delay before the rewards is running.
    /// </summary>
    private readonly DelayedStep _timerStep = new(), _nextScene = new();
    private EntityStats _entityStats = null!;
    private IActionManager _actionManager = null!;

    /// <summary>Kept: once the stage has ended, the game has none until the morning.</summary>
    private IStage _currentStage = null!;
    /// <summary>
    /// Running totals measured from the start of the contest, not the cost of each level by itself.
    /// With 30 and 80, the second level takes 50 more.
    /// </summary>
    private List<double> battleLevels = [];
    private BattleState _state;
    private double tapGainAmount = 1;
    /// <summary>
    /// _tapAssist is the power given for free at each timer step. It helps with the first level and
    /// is zero after that.
    /// </summary>
    private double _totalPowerGained, _tapAssist;

    /// <summary>The total power at which the current level is done.</summary>
    private double _goalAmount;

    /// <summary>How much the current level takes, and how much of that is there.</summary>
    private double _normalizedGoalAmount, _currentProgress;
    private float _battleTimer, _nextChugTime;
    private int _completedLevels, _numberOfTaps;
    private bool _inBattle, _tapEffectShow;

    public enum BattleState
    {
        CountDown = 0,
        Battle = 1,
        TimesUp = 2,
        Rewards = 3,
        PartyOver = 4,
        StartDay = 5,
    }

    public static BossBattleController? instance => ProcessState.Of<Shared>().Instance;

    [Authored(Optional = true)]
    public Signal onLevelUp { get; } = new();

    [Authored(Optional = true)]
    public Signal onTimesUp { get; } = new();

    public BattleState State => _state;

    /// <summary>
    /// A power closer to zero than 0.1 counts as 1, so that a tap still brings progress: 0.05
    /// becomes 1, while 0.1 and 2.5 stay as they are.
    /// </summary>
    private double GiverPower => _entityStats.GiverPower is var power && Math.Abs(power) >= 0.1 ? power : 1;

    public void Initialize(DependencyContainer container)
    {
        _currentStage = container.Resolve<IStage>();
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _actionManager = container.Resolve<IActionManager>();
        _coolerVisualData = VisualDataManager.Instance.GetCoolerVisualData(visualDataSlot);
        SceneObject[] later =
        [
            battleScene, rewardsScene, countDownModal.Object, timesUpModal, tapReminder, battleEndScene, startDayModal.Object, tipDisplay.Object,
            newCharacterBackground,
        ];
        // The scenes are hidden before the animator is enabled, since the end of its clip is what
        // sets the contest going.
        foreach (SceneObject scene in later) scene.SetActive(false);
        coolerParent.SetActive(true);
        coolerDropAnim.Enabled = true;
        SetUpLevels(container.Resolve<IStaticDataManager>().GetData<AscensionRewardData>(_currentStage.stageData.ascensionRewardId)!);
    }

    /// <summary>The crate has landed.</summary>
    public void CoolerDropComplete()
    {
        _actionManager.DispatchEventImmediate(new AscensionStartedEvent { stage = _currentStage });
        this.AfterTutorial(StartBattle);
    }

    public void CountDownComplete()
    {
        // Set before UpdatePowerRequired, because with no levels at all that call ends the contest
        // at once, and BattleEnd acts in this state alone.
        _state = BattleState.Battle;
        _nextChugTime = GameTime.Now;
        tapReminder.SetActive(_tapEffectShow);
        countDownModal.Object.SetActive(false);
        battleScene.SetActive(true);
        _battleTimer = battleLength;
        earnedLevelDisplay.Text = "0";
        progressSlider.Value = 0;
        (_currentProgress, _goalAmount, _completedLevels) = (0, 0, 0);
        // SetUpLevels has already made this call once, which left _goalAmount at the first level's
        // total. Without the reset above, the difference taken here would be 0 instead of the full
        // first level.
        UpdatePowerRequired();
        // The contest is already over if there was no level to play, so neither taps nor the timer
        // may start.
        if (_state != BattleState.Battle) return;

        // One step to spare: added up so often, the shares stay a hair below the goal.
        _tapAssist = _goalAmount / (_battleTimer - 1);
        coolerDropAnim.Speed = 1;
        tapArea.Clicked.Add(OnTap);
        _inBattle = true;
        StepTimer();
    }

    public void OnTap()
    {
        _numberOfTaps++;
        if (_tapEffectShow && _numberOfTaps >= TapsWithReminder)
        {
            _tapEffectShow = false;
            tapReminder.SetActive(false);
        }
        // Compares for equality, so the cheer comes at one tap of the contest, and not when the
        // time is nearly up.
        if (_numberOfTaps == randomCalloutTapCount && _battleTimer > 2) Sounds.PlaySound(soundRandomCallout);
        coolerDropAnim.SetTrigger("Tap");
        SpawnChugEffect();
        Gain(tapGainAmount);
    }

    protected override void OnEnabled() => ProcessState.Of<Shared>().Instance = this;

    protected override void OnFrame()
    {
        _timerStep.Tick();
        _nextScene.Tick();
    }

    private void SetUpLevels(AscensionRewardData rewardData)
    {
        battleLevels = [.. rewardData.ascensionRewardGroups.Select(group => group.ascendPowerRequired)];
        _numberOfTaps = 0;
        _tapEffectShow = PexilLoader.Instance.CurrentStageIndex < StagesWithReminder;
        tapGainAmount = GiverPower;
        giverPowerDisplay.Text = Translator.Punctuate($"x{tapGainAmount:#.##}");
        UpdatePowerRequired();
    }

    private void StartBattle()
    {
        // The tip appears on the first stage alone, and its button then starts the countdown in
        // place of this method.
        if (_entityStats.CurrentStageIndex != 0)
        {
            StartCountDown();
            return;
        }
        tipDisplay.clicked = StartCountDown;
        tipDisplay.Object.SetActive(true);
    }

    private void StartCountDown()
    {
        Sounds.PlaySound(soundMusic);
        tipDisplay.Object.SetActive(false);
        _state = BattleState.CountDown;
        countDownModal.Object.SetActive(true);
        countDownModal.Initialize(CountDownSeconds);
    }

    private void StepTimer()
    {
        // After an early win one step is still pending. It lands here, sets the display to zero,
        // and its call of BattleEnd does nothing more.
        if (_battleTimer <= 0 || !_inBattle)
        {
            timerDisplay.Text = TimeConverter.PrettyTime(0);
            BattleEnd();
            return;
        }
        // Shows the value before lowering it. A length of 15 gives steps at 15 down to 1 and the
        // end a second after the last. With a first goal of 28, each step adds 28 / 14 = 2, so the
        // first level fills even without a tap.
        timerDisplay.Text = TimeConverter.PrettyTime(_battleTimer--);
        Gain(_tapAssist);
        _timerStep.After(1, StepTimer);
    }

    /// <summary>
    /// Taps and timer steps both come through here. One call completes at most one level; if the
    /// surplus covers the next one too, the following call completes that. The tap's worth is read
    /// anew each time, so a change of the giver power counts from the next tap.
    /// </summary>
    private void Gain(double power)
    {
        _totalPowerGained += power;
        _currentProgress += power;
        tapGainAmount = GiverPower;
        if (_totalPowerGained >= _goalAmount) ProgressLevel();
        // The check for a positive size avoids dividing by zero, and the bar stays full once the
        // contest is over.
        progressSlider.Value = _inBattle && _normalizedGoalAmount > 0 ? (float)(_currentProgress / _normalizedGoalAmount) : 1;
    }

    private void ProgressLevel()
    {
        Sounds.PlaySound(soundProgress);
        _completedLevels = Math.Min(_completedLevels + 1, battleLevels.Count);
        _tapAssist = 0;
        earnedLevelDisplay.Text = earnedRewardTextPrefix + _completedLevels;
        onLevelUp.Invoke();
        SpawnChugEffect();
        coolerLevelCompleteAnim.SetTrigger("LevelUp");
        coolerLevelEffectAnim.SetTrigger("LevelUp");
        // Carries the surplus into the next level and must run before UpdatePowerRequired replaces
        // the goal. With goals of 30 and 80, a total of 33 leaves 3 of 50, and the bar shows 0.06.
        _currentProgress = _totalPowerGained - _goalAmount;
        UpdatePowerRequired();
    }

    private void UpdatePowerRequired()
    {
        // With no level left the contest is won. The time-up modal is reused with another text,
        // and its label is searched among inactive objects because the modal is still hidden.
        if (_completedLevels == battleLevels.Count)
        {
            timesUpModal.GetInChildren<Label>(inactive: true)!.Text = Translator.PhraseOr("bossbattle_win", "YOU WIN!");
            BattleEnd();
            return;
        }
        // Must precede the next line, as it needs the previous goal to get the size of this level
        // alone.
        _normalizedGoalAmount = battleLevels[_completedLevels] - _goalAmount;
        _goalAmount = battleLevels[_completedLevels];
    }

    private void SpawnChugEffect()
    {
        // Limits the effects to one per chugSpawnDelay, however fast the taps come. The power of a
        // tap is not affected.
        if (GameTime.Now < _nextChugTime) return;
        _nextChugTime = GameTime.Now + chugSpawnDelay;
        chugEffectTemplate.Create(chugEffectParent).Node.LocalPosition = new Vector3(Chance.Range(-125, 125), Chance.Range(-100, 100), 0);
    }

    private void BattleEnd()
    {
        _inBattle = false;
        // Lets the ending run once. It also ignores the call that comes from SetUpLevels when
        // there are no levels, before the contest has begun.
        if (_state != BattleState.Battle) return;
        _state = BattleState.TimesUp;
        Sounds.StopSound(soundMusic);
        onTimesUp.Invoke();
        tapArea.Clicked.Clear();
        tapReminder.SetActive(false);
        // A tap trigger that is still waiting would otherwise play after the contest has ended.
        coolerDropAnim.ResetTrigger("Tap");
        coolerDropAnim.SetTrigger("Idle");
        timesUpModal.SetActive(true);
        _nextScene.After(timesUpDelay, ShowRewards);
    }

    private sealed class Shared
    {
        public BossBattleController? Instance;
    }
}
