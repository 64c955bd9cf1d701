using Localization;
using UI.Modals;

namespace Features.GamePass;

/// <summary>Shows the tasks that are done, and claims them when it closes.</summary>
public class TaskCompleteModal : Modal
{
    [Authored]
    private Label _tasksCompletedText = null!;
    [Authored]
    private Label _pointsEarnedText = null!;
    [Authored]
    private Label _pointsEarnedValue = null!;
    [Authored]
    private Button _continueButton = null!;
    [Authored]
    private GamePassTasksView _tasksView = null!;

    private List<ITaskState> _claimableTasks = [];

    public override Button? PositiveButton => _continueButton;

    /// <summary>May be called again while the dialog is open: the new list takes the old one's place.</summary>
    public void Initialize(List<ITaskState> claimableTasks)
    {
        base.Initialize();
        _claimableTasks = claimableTasks;
        int points = claimableTasks.Sum(task => task.CompletePoints);
        _tasksCompletedText.Text = claimableTasks.Count == 1
            ? Translator.Phrase("gamepass_task_completed")
            : Translator.PhraseVar("gamepass_tasks_completed", claimableTasks.Count);
        _tasksView.ShowTasks(claimableTasks);
        _pointsEarnedValue.Text = $"{points}";
        _pointsEarnedText.Text = Translator.PhraseVar("gamepass_points_earned", points);
    }

    public override void Close()
    {
        _claimableTasks.ForEach(Running.Runner.ClaimTask);
        _claimableTasks = [];
        _tasksView.Clean();
        base.Close();
    }
}
