namespace Features.GamePass;

public static class QuestTasksBuilder
{
    /// <summary>A task for each row, numbered through all chains; a group is a slot.</summary>
    public static List<ITask> CreateTasks(QuestGroupsData data) =>
    [
        .. data.QuestGroups.SelectMany(chain => chain.QuestTasks)
            .Select((row, index) => new TaskBase(TaskType.Quest, row.ID, index, "Quest" + row.Group, row.Points, row)),
    ];
}
