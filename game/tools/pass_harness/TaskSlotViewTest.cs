namespace Features.GamePass;

/// <summary>A task of the pass; its colour tells whether it follows a goal of the game.</summary>
public class TaskSlotViewTest : Component
{
    [Authored]
    public Label TaskName = null!, TaskStatus = null!, PointsText = null!;

    [Authored]
    public Picture BackgroundImage = null!;

    [Authored]
    public Color PairedToGoalColor, NotPairedToGoalColor;

    [Authored]
    public Button ClaimButton = null!;

    public void SetTask(ITaskState task)
    {
        ClaimButton.Object.SetActive(task.Status == Features.GamePass.TaskStatus.ReadyForClaim);
        ClaimButton.Clicked.Clear();
        ClaimButton.Clicked.Add(() => Running.Runner.ClaimTask(task));
        (TaskName.Text, TaskStatus.Text, PointsText.Text) = (task.TaskId, $"{task.Status}", $"{task.CompletePoints}");
        BackgroundImage.Color = task is TaskState { TaskObject: not null } ? PairedToGoalColor : NotPairedToGoalColor;
    }
}
