/*
 * Carries a template's quests as a list of groups, each holding the quests of one chain.
 */
namespace Features.GamePass;

public class QuestGroupsData
{
    public List<QuestTasksData> QuestGroups { get; set; } = [];
}

/// <summary>One chain of quests, in order.</summary>
public class QuestTasksData
{
    public List<QuestTask> QuestTasks { get; set; } = [];
}

public class QuestTask : TaskModel
{
    public int QuestNextId { get; set; }
}
