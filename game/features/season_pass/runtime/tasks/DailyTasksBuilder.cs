namespace Features.GamePass;

public static class DailyTasksBuilder
{
    /// <summary>
    /// A group holds the tasks of one day, and the groups take turns: the first slot gets the first row of each, the second slot
    /// the second, each with a task for every day of the pass.
    /// </summary>
    public static List<ITask> CreateTasks(DailyTasksData data, DateTime startDate, DateTime endDate)
    {
        int days = (endDate - startDate).Days + 1;
        var slots = data.DailyTasks.GroupBy(row => row.Group).OrderBy(group => group.Key, StringComparer.Ordinal)
            .SelectMany(group => group.Index()).GroupBy(entry => entry.Index, entry => entry.Item);
        List<ITask> tasks = [];
        foreach (IGrouping<int, DailyTask> slot in slots)
        {
            DailyTask[] rows = [.. slot];
            for (int day = 0; day < days; day++)
            {
                DailyTask row = rows[day % rows.Length];
                tasks.Add(new TaskBase(TaskType.Daily, row.ID, day, $"Daily{slot.Key}1", row.Points, row));
            }
        }
        return tasks;
    }
}
