/*
 * Shows or hides the town's button to the season pass, keeps its badges, timer and animation in
 * step with the pass state, and starts the introduction in the town. OnCreated hides the button
 * and tries Initialize, which OnLoadingComplete repeats if the first try found no pass. From then
 * on states arrive through OnGamePassStateChanged, which keeps the one before for comparison and
 * hands the new one to UpdateButtonState. Alerts that fall due while the button is out of sight
 * wait in checkAlert until OnEnabled draws them.
 */
using Core;
using Localization;
using UI;
using UI.Screens;
using Veltrane;

namespace Features.GamePass;

/// <summary>The way from the town to the season pass. It lies apart from its button, which is hidden while there is no pass to see.</summary>
public class GamePassButton : Component
{
    [Authored]
    private Button _button = null!;
    [Authored]
    private SceneObject _alertNewTasks = null!;
    [Authored]
    private SceneObject _alertClaimable = null!;
    [Authored]
    private Label _alertClaimableValue = null!;
    [Authored]
    private Label _timer = null!;
    [Authored]
    private Animator _animator = null!;

    private readonly TimeLeftText _timeLeft = new();
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    private IGamePassFacade? _gamePassFacade;
    private GamePassUIMediatorBase? _uIMediator;
    private GamePassState? _gamePassState;
    /// <summary>
    /// The last state before the current one that wasn't null. UpdateAlerts compares tasks with it,
    /// and UpdateButtonState sees from it that a pass has just started.
    /// </summary>
    private GamePassState? _oldGamePassState;
    /// <summary>
    /// Set when UpdateAlerts was called with the button out of sight and left its work undone.
    /// </summary>
    private bool checkAlert;
    private bool newTasksAlertActive;
    private Routine? _introduction;

    public Button Button => _button;

    private bool IsIntroductionDue =>
        _gamePassState is { Status: GamePassStatus.Started, HasSeenMapIntro: false } && !_entityStats.IsInEvent && _button.Object.Active
        && Start.Options.Tutorials;

    /// <summary>Does nothing while there is no pass yet: it is called again when one has been started.</summary>
    public void Initialize(DependencyContainer container)
    {
        // Leaving before a field is set keeps _gamePassFacade null, which tells OnLoadingComplete
        // to try again. Once it is set, that path can't add the click handler twice.
        if (container.TryResolveNullable<IGamePassFacade>() is not { } facade || facade.GetCurrentState() is not { } state) return;
        _gamePassFacade = facade;
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _button.Clicked.Add(OnGamePassButton);
        // UpdateButtonState reads _entityStats, so the services must be resolved before this first
        // state is passed on.
        OnGamePassStateChanged(state);
        _uIMediator = facade.UIMediator as GamePassUIMediatorBase;
        _uIMediator?.GamePassStateChanged += OnGamePassStateChanged;
    }

    public void OnGamePassStateChanged(IGamePassState? state)
    {
        // A null in between doesn't wipe the comparison: after A, null, B the old state is still
        // A.
        _oldGamePassState = _gamePassState ?? _oldGamePassState;
        _gamePassState = state as GamePassState;
        if (_gamePassState is null) Debug.LogError("GamePassState is null");
        else UpdateButtonState(_gamePassState);
    }

    /// <summary>Lets the button rest: the player has seen what it called for.</summary>
    public void RefreshButtonState() => Animate("Reset");

    public void OnGamePassButton()
    {
        if (_gamePassState is null) return;
        if (_gamePassState.Status == GamePassStatus.EndedNotClaimed) _screenManager.ShowModal<GamePassEndScreenModal>(forceToTopOfQueue: false);
        else _screenManager.CurrentScreen = GameScreen.Type.GamePassScreen;
    }

    protected override void OnCreated()
    {
        _button.Object.SetActive(false);
        this.Listen<OnGamePassInitializedEvent>(Running.Services.Resolve<IActionManager>(), OnLoadingComplete);
        Initialize(Running.Services);
    }

    protected override void OnEnabled()
    {
        if (_gamePassState is not { } state) return;
        if (checkAlert || newTasksAlertActive)
        {
            // Compared with itself it has nothing new: that badge lasts until the player comes back to the town.
            _oldGamePassState = state;
            UpdateButtonState(state);
            return;
        }
        if (!state.HasSeenIntro) Animate("Glow");
        CheckForMapIntroduction();
    }

    protected override void OnFrame()
    {
        if (_gamePassState is { Status: GamePassStatus.Started } && _gamePassFacade!.GamePassRunner.CurrentGamePass is { } pass)
            _timeLeft.Show(_timer, _gamePassFacade.TimerService.GetRemainingTime(pass));
    }

    protected override void OnDestroyed() => _uIMediator?.GamePassStateChanged -= OnGamePassStateChanged;

    private void OnLoadingComplete(OnGamePassInitializedEvent initialized)
    {
        if (_gamePassFacade is null) Initialize(Running.Services);
    }

    private void UpdateButtonState(GamePassState state)
    {
        // During an event only a started pass whose intro has been seen is shown. Otherwise the
        // player must have reached FirstStageIndex, and a pass that is EndedNotClaimed shows too.
        bool isShown = _entityStats.IsInEvent
            ? state is { HasSeenIntro: true, Status: GamePassStatus.Started }
            : _entityStats.CurrentStageIndex >= GamePassStarter.FirstStageIndex && state.Status is GamePassStatus.Started or GamePassStatus.EndedNotClaimed;
        _button.Object.SetActive(isShown);
        if (!isShown) return;
        if (state.Status == GamePassStatus.EndedNotClaimed)
        {
            _alertClaimable.SetActive(false);
            _alertNewTasks.SetActive(true);
            _timer.Text = Translator.Phrase("gamepass_general_finished");
            // The label now holds other words. Without this, a next time with the same seconds
            // would be taken as already written.
            _timeLeft.Forget();
            return;
        }
        // The very first state has no old one, so New doesn't play then and an unseen intro gets
        // Glow instead.
        if (_oldGamePassState is { Status: not GamePassStatus.Started }) Animate("New");
        else if (!state.HasSeenIntro) Animate("Glow");
        UpdateAlerts(state);
        CheckForMapIntroduction();
    }

    /// <summary>
    /// A track without rewards passes TrueForAll, so the test with Exists is needed: with no
    /// rewards at all, isAllWon stays false and tasks still call the player.
    /// </summary>
    private void UpdateAlerts(GamePassState state)
    {
        checkAlert = !_button.Object.ActiveInTree;
        if (checkAlert) return;
        // Once every prize is won, a task's ribbons lead nowhere: nothing to call the player for.
        bool isAllWon = state.Tracks.Exists(track => track.Rewards.Count > 0)
            && state.Tracks.TrueForAll(track => track.Rewards.TrueForAll(reward => reward.Status == TrackRewardStatus.Claimed));
        int ready = isAllWon ? 0 : state.TasksSlots.Sum(slot => slot.Tasks.Count(task => task.Status == TaskStatus.ReadyForClaim));
        _alertClaimable.SetActive(ready > 0);
        _alertClaimableValue.Text = $"{ready}";
        // Ready tasks go before new ones, so only one of the two badges is lit here. Slots are
        // compared by position: one that the old state lacked counts as new if it has an active
        // task. Without an old state nothing is new.
        newTasksAlertActive = !isAllWon && ready == 0 && _oldGamePassState is { } old && state.TasksSlots.Index()
            .Any(slot => slot.Item.ActiveTask?.TaskId != old.TasksSlots.ElementAtOrDefault(slot.Index)?.ActiveTask?.TaskId);
        _alertNewTasks.SetActive(newTasksAlertActive);
        if (newTasksAlertActive) Animate("Glow");
    }

    private void Animate(string trigger)
    {
        if (_animator.ActiveAndEnabled) _animator.SetTrigger(trigger);
    }

    private void CheckForMapIntroduction()
    {
        // Both OnEnabled and UpdateButtonState come here, so a wait that is still running must not
        // be started a second time.
        if (IsIntroductionDue && Object.ActiveInTree && _introduction is not { IsDone: false }) _introduction = this.OnceTownIsClear(Introduce);
    }

    private void Introduce()
    {
        // Asked again, since the pass, the event or the button may have changed while the town was
        // being cleared.
        if (!IsIntroductionDue) return;
        if (PlayerSaveState.Instance.Root.SharedSave.GamePassMapIntroSeen) _screenManager.ShowModal<IntroScreenModal>(forceToTopOfQueue: false);
        else _screenManager.ShowModal<GamePassMapIntroModal>(forceToTopOfQueue: false)?.SetGamePassButton(this);
    }
}
