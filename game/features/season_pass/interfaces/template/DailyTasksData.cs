/*
 * Carries a template's daily tasks; DailyTask adds only its own type to TaskModel.
 */
namespace Features.GamePass;

public class DailyTasksData
{
    public List<DailyTask> DailyTasks { get; set; } = [];
}

public class DailyTask : TaskModel;
