/*
 * Shows the number of the day, a dot for each required goal, and whichever view fits: goals still
 * to do, ready for the next day, or no further day yet. Initialize subscribes to claims and
 * clicks, spawns the dots and chooses the view; each later claim chooses the view again and then
 * ticks the dots. Both steps ask Stage.CanAscend() afresh instead of keeping the answer. The
 * buttons only open dialogs, so the day itself isn't changed here.
 */
using Core;
using Core.Analytics;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The day, a dot for each goal that it takes, and the way to the next day once they are done.</summary>
public class StageProgressDisplay : Component
{
    /// <summary>From so many goals on, the dots are narrow.</summary>
    private const int ManyGoals = 18;

    [Authored]
    private LayoutRect _contentParent = null!;

    [Authored]
    private Template _stageDisplayPrefab = null!;

    [Authored]
    private Label _seasonNameDisplay = null!;

    [Authored]
    private Button progressModalButton = null!;

    /// <summary>Begins the next day.</summary>
    [Authored]
    private Button _giverButton = null!;

    /// <summary>One of these three is shown: while there are goals to do, when the next day can begin, and when there is none yet.</summary>
    [Authored]
    private SceneObject _seasonStageDisplay = null!;

    [Authored]
    private SceneObject _seasonCompleteDisplay = null!;

    [Authored]
    private SceneObject _comingSoonDisplay = null!;

    [Authored]
    private Button _comingSoonButton = null!;

    /// <summary>
    /// In the order of spawning, so the first n entries are the dots to tick when n goals are
    /// claimed.
    /// </summary>
    private readonly List<StageDisplay> _spawnedSeasonDisplay = [];
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    /// <summary>
    /// Null until Initialize has run, which OnDestroyed checks before it unsubscribes.
    /// </summary>
    private ActionLayer? _actionLayer;

    public Button GiverButton => _giverButton;

    /// <summary>
    /// Counts from zero. The loader must have a current stage, as reading the value throws without
    /// one.
    /// </summary>
    public int StageIndex => PexilLoader.Instance.CurrentStageIndex!.Value;

    public void Initialize(DependencyContainer container)
    {
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _actionLayer = container.Resolve<ActionLayer>();
        _actionLayer.OnGoalComplete += OnGoalComplete;
        progressModalButton.Clicked.Add(ShowProgressModal);
        _giverButton.Clicked.Add(ShowAscensionConfirmationModal);
        _comingSoonButton.Clicked.Add(PromptComingSoon);
        SpawnStageDots();
        UpdateDisplay();
    }

    protected override void OnDestroyed()
    {
        if (_actionLayer is not null) _actionLayer.OnGoalComplete -= OnGoalComplete;
    }

    /// <summary>
    /// Read from the stats at each use, so it follows a change of stage. There must be a current
    /// stage.
    /// </summary>
    private IStage Stage => _entityStats.CurrentStage!;

    private void SpawnStageDots()
    {
        // The dots are made once, from the number of goals required at this moment. With 12
        // required and 5 claimed, dots 0 to 4 start ticked and the other 7 don't.
        int goals = Stage.stageData.numberOfGoalsRequired, claimed = _entityStats.ClaimedGoalCount;
        for (int i = 0; i < goals; i++)
        {
            var dot = _stageDisplayPrefab.Create<StageDisplay>(_contentParent);
            // At 17 goals a dot is at least 32 wide, at 18 or more only 24, so that a long row
            // takes less room.
            dot.Get<LayoutElement>()!.MinWidth = goals >= ManyGoals ? 24 : 32;
            dot.SetGoalComplete(i < claimed);
            _spawnedSeasonDisplay.Add(dot);
        }
        _giverButton.Interactable = Stage.CanAscend();
    }

    private void UpdateDisplay()
    {
        // With a highest index of 4, a finished day at index 3 shows the complete view and the
        // giver button, while one at index 4 shows the coming soon view. Until the day can be
        // left, only the view with the goals is on.
        bool canAscend = Stage.CanAscend(), hasNextDay = StageIndex < _entityStats.MaxStageIndex;
        _seasonNameDisplay.Text = $"{_entityStats.CurrentStageIndex + 1}";
        _seasonStageDisplay.SetActive(!canAscend);
        _seasonCompleteDisplay.SetActive(canAscend && hasNextDay);
        _comingSoonDisplay.SetActive(canAscend && !hasNextDay);
        _giverButton.Object.SetActive(canAscend && hasNextDay);
        _giverButton.Interactable = canAscend;
    }

    private void UpdateStageDots()
    {
        bool canAscend = Stage.CanAscend();
        _giverButton.Interactable = canAscend;
        // A day that can be left gets all its dots, whatever the claimed count says. Otherwise the
        // count is capped at the number of dots, as a larger one would run past the end of the
        // list. Dots are only ever ticked here, not cleared.
        int ticked = canAscend ? _spawnedSeasonDisplay.Count : Math.Min(_entityStats.ClaimedGoalCount, _spawnedSeasonDisplay.Count);
        for (int i = 0; i < ticked; i++) _spawnedSeasonDisplay[i].SetGoalComplete(true);
    }

    private void OnGoalComplete(ClaimGoalAction claimed)
    {
        UpdateDisplay();
        UpdateStageDots();
    }

    private void ShowProgressModal()
    {
        _screenManager.ShowModal<AscensionProgressModal>(forceToTopOfQueue: false);
        // Reported as the player sees it, counted from one: index 0 goes out as "1".
        string day = $"{StageIndex + 1}";
        AnalyticsMediator.Report(platform => platform.OnAscensionProgress(day));
    }

    /// <summary>
    /// The giver button leads here, so the player is asked to confirm before the next day.
    /// </summary>
    private void ShowAscensionConfirmationModal() => _screenManager.ShowModal<AscensionConfirmModal>(forceToTopOfQueue: false);

    private void PromptComingSoon() => _screenManager.ShowModal<ComingSoonModal>(forceToTopOfQueue: false);
}
