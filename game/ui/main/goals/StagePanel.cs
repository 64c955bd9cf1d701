/*
 * Keeps a row of goal panels in step with the goals of the current stage, and shows the progress
 * of either the day or the event. Initialize chooses the progress display by the kind of content,
 * subscribes to the action layer and then draws the goals that are already active. After that,
 * OnGoalStarted adds panels and OnGoalComplete takes claimed goals out of the count. _activeGoals
 * guards against a second panel for the same goal, while _activeGoalCount decides how wide the
 * strip is and whether it stays visible after a claim.
 */
using System.Numerics;
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The strip with the goals on offer and the progress of the day, or of the event that is played.</summary>
public class StagePanel : Component
{
    /// <summary>
    /// Added to the width of each panel, the last one included; StripMargin is added once for the
    /// whole strip.
    /// </summary>
    private const float GoalSpacing = 20;
    private const float StripMargin = 14;

    [Authored]
    private LayoutRect stageDisplayParent = null!;

    [Authored]
    private Template stageProgressDisplayPrefab = null!;

    [Authored(Optional = true)]
    private Template? eventProgressDisplayPrefab;

    /// <summary>The goals stand in it, and it is as wide as they are.</summary>
    [Authored]
    private LayoutRect _goalParent = null!;

    [Authored]
    private Picture _goalDisplayBackground = null!;

    [Authored]
    private Template _goalPrefab = null!;

    /// <summary>
    /// Keyed by the goal itself. SpawnGoalPanel skips a goal that is in here, and OnGoalComplete
    /// leaves the strip alone for one that isn't.
    /// </summary>
    private readonly Dictionary<IGoal, GoalDisplay> _activeGoals = [];
    private DependencyContainer _dependencyContainer = null!;
    private ActionLayer _actionLayer = null!;
    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    private int _activeGoalCount;
    private float _goalPrefabWidth;

    /// <summary>Null in an event.</summary>
    public StageProgressDisplay? StageProgressDisplay { get; set; }

    /// <summary>Null in the main game.</summary>
    public EventProgressDisplay? EventProgressDisplay { get; set; }

    public void Initialize(DependencyContainer container)
    {
        _activeGoals.Clear();
        _dependencyContainer = container;
        _actionLayer = container.Resolve<ActionLayer>();
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        // Read before UpdateDisplay runs, because FitStrip multiplies by it as soon as the first
        // panel is made.
        _goalPrefabWidth = _goalPrefab.Peek<LayoutElement>()!.PreferredWidth;
        if (container.Resolve<IContent>() is EventContent) ShowEventProgress();
        else ShowStageProgress();
        _actionLayer.OnGoalStarted += OnGoalStarted;
        _actionLayer.OnGoalComplete += OnGoalComplete;
        UpdateDisplay();
    }

    /// <summary>The goal at that place of the strip. One that isn't there is reported and gives null.</summary>
    public GoalDisplay? GetGoalDisplay(int index)
    {
        // Counts the children of _goalParent in their order there, which SpawnGoalPanel sets from
        // the goal's lane; _activeGoals has no part in it.
        if (index < _goalParent.ChildCount) return _goalParent.GetChild(index).Object.Get<GoalDisplay>();
        Debug.LogException(new IndexOutOfRangeException($"Goal parent does not have a child at index ({index})"));
        return null;
    }

    protected override void OnDestroyed()
    {
        // The field is null until Initialize has run, whatever its type says, and a panel
        // destroyed before that has no handlers to take off. Otherwise they must go, or the action
        // layer would keep calling into a destroyed panel.
        if (_actionLayer is null) return;
        _actionLayer.OnGoalStarted -= OnGoalStarted;
        _actionLayer.OnGoalComplete -= OnGoalComplete;
    }

    private void ShowEventProgress()
    {
        // The event prefab is optional, so without it an event simply has no progress display. One
        // that still exists is kept and isn't initialized again.
        if (!EventProgressDisplay.Exists() && eventProgressDisplayPrefab is not null)
        {
            EventProgressDisplay = eventProgressDisplayPrefab.Create<EventProgressDisplay>(stageDisplayParent);
            EventProgressDisplay.Initialize(_dependencyContainer);
        }
        // Destroyed and also set to null, so that whoever reads the two properties doesn't find
        // the display of the other mode.
        StageProgressDisplay?.Destroy();
        StageProgressDisplay = null;
        _goalDisplayBackground.Color = VisualDataManager.Instance.GetColorTheme().goalDisplayBackgroundColor;
    }

    private void ShowStageProgress()
    {
        if (!StageProgressDisplay.Exists())
        {
            StageProgressDisplay = stageProgressDisplayPrefab.Create<StageProgressDisplay>(stageDisplayParent);
            StageProgressDisplay.Initialize(_dependencyContainer);
        }
        EventProgressDisplay?.Destroy();
        EventProgressDisplay = null;
    }

    private void UpdateDisplay()
    {
        // The array has one slot for each lane, and an empty slot is null. Empty slots are skipped
        // but keep their number: [A, null, B] spawns A in lane 0 and B in lane 2.
        IGoal?[] goals = _entityStats.CurrentStage!.activeGoals;
        // A slot that has run out of goals offers none, also after a restart.
        _goalParent.Object.SetActive(Array.Exists(goals, goal => goal is not null));
        for (int i = 0; i < goals.Length; i++)
        {
            if (goals[i] is { } goal) SpawnGoalPanel(goal, i);
        }
    }

    private void OnGoalStarted(CreateGoalAction started)
    {
        // The strip may have been hidden when its last goal was claimed, so it is turned on again
        // before the new panel is added.
        _goalParent.Object.SetActive(true);
        SpawnGoalPanel(started.goal, started.index);
    }

    private void OnGoalComplete(ClaimGoalAction claimed)
    {
        _activeGoalCount--;
        // The dialog is asked for even when the goal has no entry in _activeGoals. ShowModal may
        // give null, and then there is nothing to initialize.
        _screenManager.ShowModal<GoalCompleteModal>(forceToTopOfQueue: false)?.Initialize(claimed, _screenManager);
        if (!_activeGoals.Remove(claimed.goal)) return;
        // With no goals left the strip is hidden and keeps its old width; otherwise it shrinks to
        // fit the rest.
        _goalParent.Object.SetActive(_activeGoalCount != 0);
        if (_activeGoalCount != 0) FitStrip();
    }

    private void SpawnGoalPanel(IGoal goal, int goalLane)
    {
        // Leaves before anything is counted, so a goal that is announced twice changes neither the
        // count nor the width.
        if (_activeGoals.ContainsKey(goal)) return;
        var display = _goalPrefab.Create<GoalDisplay>(_goalParent);
        display.Node.SiblingIndex = goalLane;
        _activeGoals.Add(goal, display);
        _activeGoalCount++;
        display.Initialize(goal, _dependencyContainer);
        FitStrip();
    }

    private void FitStrip()
    {
        // With panels 200 wide and three goals this gives (200 + 20) * 3 + 14 = 674. Zero goals
        // give 0 and not the bare margin, and the height stays as it is.
        float width = _activeGoalCount == 0 ? 0 : (_goalPrefabWidth + GoalSpacing) * _activeGoalCount + StripMargin;
        _goalParent.SizeDelta = new Vector2(width, _goalParent.SizeDelta.Y);
    }
}
