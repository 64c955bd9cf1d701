namespace Features.GamePass;

public static class DefaultTasksBuilder
{
    /// <summary>A task for each row; a group is a slot.</summary>
    public static List<ITask> CreateTasks(DefaultTasksData data) =>
        [.. data.DefaultTasks.Select((row, index) => new TaskBase(TaskType.Default, row.ID, index, "Default" + row.Group, row.Points, row))];
}
