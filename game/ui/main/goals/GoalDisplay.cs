/*
 * Shows a single goal in a list and keeps it up to date. Initialize binds the goal, sets its look,
 * connects the buttons and subscribes to the action layer; OnDestroyed undoes the connections.
 * Progress on this goal or an upgraded card leads to Refresh, which switches between the progress
 * view and the collect view. Collect claims through the stage, and the display goes away when the
 * completion event for its goal arrives.
 */
using Core;
using Core.Analytics;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>One goal on offer: what to do, how far it is, and what it pays. Once it is done, its reward can be collected here.</summary>
public class GoalDisplay : Component
{
    [Authored]
    private Picture _background = null!;

    [Authored]
    private Button _goalInfoButton = null!;

    [Authored]
    private Picture _logo = null!;

    [Authored]
    private Picture _coolerDisplay = null!;

    [Authored]
    private Picture _completedCoolerDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Slider _progressBar = null!;

    [Authored]
    private Picture _progressBarBackground = null!;

    [Authored]
    private Label _progressDisplay = null!;

    [Authored]
    private Button goalButton = null!;

    /// <summary>Shown when the reward can be collected.</summary>
    [Authored]
    private SceneObject collectState = null!;

    [Authored]
    private GoalLogos _logos = null!;

    private IGoal _goal = null!;
    private ScreenManager _screenManager = null!;
    /// <summary>
    /// Null until Initialize gets a goal; OnDestroyed uses that to tell whether there are
    /// subscriptions to remove.
    /// </summary>
    private ActionLayer? _actionLayer;
    private IStage _currentStage = null!;
    private string _goalText = "";

    /// <summary>Collects the reward.</summary>
    public Button GoalButton => goalButton;

    /// <summary>
    /// Reads the goal, so Initialize must have been given one first.
    /// </summary>
    public bool CanCollect => _goal.canClaim;

    public void Initialize(IGoal? goal, DependencyContainer container)
    {
        // Without a goal there is nothing to show: the error is logged and the object removes
        // itself before anything is connected.
        if (goal is null)
        {
            Debug.LogException(new NullReferenceException("Goal data was null"));
            Object.Destroy();
            return;
        }
        _goal = goal;
        _screenManager = container.Resolve<ScreenManager>();
        _actionLayer = container.Resolve<ActionLayer>();
        _currentStage = container.Resolve<EntityStats>().CurrentStage!;

        Color border = VisualDataManager.Instance.GetColorTheme().goalItemBorder;
        _background.Color = border;
        _progressBarBackground.Color = border;
        // Without a logo the picture keeps its authored sprite. The reward below is treated the
        // same way.
        if (_logos.LogoOf(goal) is { } logo) _logo.Sprite = logo;
        goalButton.Clicked.Add(Collect);
        _goalInfoButton.Clicked.Add(OpenGoalModal);
        _goalText = goal.goalExtendedData.GoalWording;
        _messageDisplay.Text = _goalText;
        // The same sprite serves the open and the completed state, so the reward looks alike in
        // both.
        if (_logos.RewardOf(goal) is { } reward)
        {
            _coolerDisplay.Sprite = reward;
            _completedCoolerDisplay.Sprite = reward;
        }
        _actionLayer.OnGoalProgress += OnGoalProgress;
        _actionLayer.OnCurrencyUpgraded += OnCardUpgraded;
        _actionLayer.OnGoalComplete += OnGoalComplete;
        // Needed because the events tell of changes only; a goal that is already done must show
        // its collect state now.
        Refresh();
    }

    /// <summary>
    /// Reports the tap and nothing else; the info dialog is opened by OpenGoalModal.
    /// </summary>
    public void OnGoalBackgroundTapped()
    {
        string id = _goal.goalData.id;
        AnalyticsMediator.Report(platform => platform.OnGoalTapped(id));
    }

    protected override void OnDestroyed()
    {
        // Drops all handlers of the button, including any that others have added through
        // GoalButton.
        goalButton.Clicked.Clear();
        _goalInfoButton.Clicked.Clear();
        if (_actionLayer is null) return;
        _actionLayer.OnGoalProgress -= OnGoalProgress;
        _actionLayer.OnCurrencyUpgraded -= OnCardUpgraded;
        _actionLayer.OnGoalComplete -= OnGoalComplete;
    }

    private void Refresh()
    {
        bool canClaim = _goal.canClaim;
        _coolerDisplay.Object.SetActive(!canClaim);
        collectState.SetActive(canClaim);
        // The bar and its words belong to the unfinished state, so they are left alone once the
        // reward can be collected.
        if (canClaim) return;
        _progressBar.Value = GoalProgress.Share(_goal);
        _progressDisplay.Text = GoalProgress.Words(_goal);
    }

    private void OnGoalProgress(GoalProgressedEvent progressed)
    {
        if (IsOurs(progressed.goal)) Refresh();
    }

    /// <summary>
    /// The event names a card and not a goal, so it can't be matched by id. Each upgrade refreshes
    /// this display, whichever card it was.
    /// </summary>
    private void OnCardUpgraded(IUpgradeableCurrency card) => Refresh();

    private void OnGoalComplete(ClaimGoalAction claimed)
    {
        // This also catches a claim made elsewhere, such as in GoalInfoModal, so Collect needn't
        // remove the display itself.
        if (IsOurs(claimed.goal)) Object.Destroy();
    }

    private bool IsOurs(IGoal goal) => goal.goalData.id == _goal.goalData.id;

    /// <summary>
    /// Hands over the wording and reward sprite already shown here, so the dialog matches this
    /// display. Nothing happens if no dialog is returned.
    /// </summary>
    private void OpenGoalModal() => _screenManager.ShowModal<GoalInfoModal>(forceToTopOfQueue: false)?.Initialize(_goal, _goalText, _coolerDisplay.Sprite);

    private void Collect()
    {
        if (_currentStage.GetGoal(_goal.goalData.id) != _goal)
        {
            Debug.LogError("Something went wrong and the stage doesn't contain this goal");
            _goal.Claim();
        }
        _currentStage.ClaimGoal(_goal);
    }
}
