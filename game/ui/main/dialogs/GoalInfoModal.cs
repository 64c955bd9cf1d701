using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells about a goal on offer, and claims it once it is done.</summary>
[Unfinished("logos, progress and the way to the goal")]
public class GoalInfoModal : Modal
{
    [Authored]
    private Label goalTitleDisplay = null!;

    [Authored]
    private Label goalMessageDisplay = null!;

    [Authored]
    private Picture goalRewardDisplay = null!;

    [Authored]
    private Label progressDisplay = null!;

    [Authored]
    private Slider progressSlider = null!;

    [Authored]
    private Button gotItButton = null!;

    [Authored]
    private Label gotItButtonMessage = null!;

    private ActionLayer _actionLayer = null!;
    private EntityStats _entityStats = null!;
    private IGoal _goal = null!;

    public override Button? PositiveButton => gotItButton;

    public void Initialize(IGoal goal, string goalMessage, Sprite? rewardImage)
    {
        base.Initialize();
        _goal = goal;
        gotItButton.Clicked.Add(OnGotItButton);
        goalTitleDisplay.Text = goal.goalExtendedData.GoalTitle;
        goalMessageDisplay.Text = goalMessage;
        goalRewardDisplay.Sprite = rewardImage;
        Refresh();
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _actionLayer.OnGoalProgress += OnGoalProgress;
    }

    protected override void OnDestroyed()
    {
        if (_actionLayer is not null) _actionLayer.OnGoalProgress -= OnGoalProgress;
    }

    private void Refresh()
    {
        gotItButtonMessage.Text = Translator.Phrase(_goal.canClaim ? "generic_collectbutton_txt" : "generic_gotitbutton_txt");
        progressSlider.Value = GoalProgress.Share(_goal);
        progressDisplay.Text = GoalProgress.Words(_goal);
    }

    private void OnGoalProgress(GoalProgressedEvent progressed)
    {
        if (progressed.goal.goalData.id == _goal.goalData.id) Refresh();
    }

    private void OnGotItButton()
    {
        if (_goal.canClaim) _entityStats.CurrentStage?.ClaimGoal(_goal);
        Close();
    }
}
