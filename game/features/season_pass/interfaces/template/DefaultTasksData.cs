/*
 * Carries a template's default tasks; DefaultTask adds only its own type to TaskModel.
 */
namespace Features.GamePass;

public class DefaultTasksData
{
    public List<DefaultTask> DefaultTasks { get; set; } = [];
}

public class DefaultTask : TaskModel;
