using Localization;
using Veltrane;

namespace Features.GamePass;

public interface ITaskCardUI
{
    void SetTask(ITaskState task);
}

/// <summary>A task with its progress and its points. It has no button: tasks are claimed by <see cref="TaskCompleteModal"/>.</summary>
public abstract class TaskCardUI : Component, ITaskCardUI
{
    [Authored]
    protected Label _bottomDisplayText = null!;
    [Authored]
    protected SceneObject _bottomDisplay = null!;
    [Authored]
    private Label _typeLabel = null!;
    [Authored]
    private Label _descriptionDisplay = null!;
    [Authored]
    private Picture _progressBar = null!;
    [Authored]
    private Label _progressBarText = null!;
    [Authored]
    private Label _payoutText = null!;
    [Authored]
    private SceneObject _taskCompleteIcon = null!;

    protected TaskModel taskData = null!;
    private ITaskState _task = null!;

    public string TaskId => _task.TaskId;

    public abstract TaskType TaskType { get; }

    private bool IsDone => _task.Status == TaskStatus.ReadyForClaim;

    /// <summary>A task that the running pass doesn't have, or one of another kind, is an error.</summary>
    public void SetTask(ITaskState task)
    {
        _task = task;
        GetData();
        SetupBottomDisplay();
        UpdateView(task);
    }

    protected virtual void GetData()
    {
        ITask task = Running.Pass.Tasks.Find(task => task.TaskId == TaskId) ?? throw new InvalidOperationException("Task not found");
        taskData = task.TaskType == TaskType ? task.GetData<TaskModel>() : throw new InvalidOperationException("Types don't match");
    }

    protected virtual void SetupBottomDisplay()
    {
        _bottomDisplay.SetActive(!IsDone);
        _taskCompleteIcon.SetActive(IsDone);
    }

    protected void UpdateView(ITaskState taskState)
    {
        _payoutText.Text = $"{taskState.CompletePoints}";
        _typeLabel.Text = Translator.Phrase(TaskType switch
        {
            TaskType.Quest => "gamepass_task_quest",
            TaskType.Daily => "gamepass_task_daily",
            _ => "gamepass_task_default",
        });
        // What is to be done once is said without a number.
        string description = Translator.Phrase(taskData.Description);
        _descriptionDisplay.Text = description.Contains('{') ? Translator.PhraseVar(taskData.Description, taskData.Value1, taskData.Value2) : description;

        // What was finished on an earlier day has no goal any more.
        IGoal? goal = ((taskState as TaskState)?.TaskObject as GoalTaskObject)?.Goal;
        _progressBar.FillAmount = IsDone ? 1 : goal?.normalizedProgress ?? 0;
        _progressBarText.Text = IsDone ? $"{taskData.Value1}/{taskData.Value1}" : $"{goal?.goalSequenceSavedData.Progression ?? 0}/{taskData.Value1}";
    }
}
