namespace Features.GamePass;

/// <summary>A row for the task of each active slot.</summary>
public class GamePassTasksViewTest : Component
{
    private readonly List<TaskSlotViewTest> _spawnedTasks = [];

    [Authored]
    private Node _tasksParent = null!;

    [Authored]
    private Template _taskSlotSlotPrefab = null!;

    public void UpdateTasksView(List<ITaskSlotState> slots)
    {
        foreach (TaskSlotViewTest row in _spawnedTasks) row.Object.Destroy();
        _spawnedTasks.Clear();
        foreach (ITaskSlotState slot in slots)
        {
            if (slot is not { Status: not SlotStatus.NotActive, ActiveTask: { } task }) continue;
            TaskSlotViewTest row = _taskSlotSlotPrefab.Create<TaskSlotViewTest>(_tasksParent);
            row.SetTask(task);
            _spawnedTasks.Add(row);
        }
    }
}
