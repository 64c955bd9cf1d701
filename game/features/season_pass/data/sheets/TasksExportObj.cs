/*
 * Gives the three task tables their common columns, so that one generic mapping in
 * GoogleSheetProvider serves them all. A row whose iD is empty is skipped there.
 */
namespace Features.GamePass;

/// <summary>A row of one of the three sheets of tasks.</summary>
public abstract class TasksExportObj
{
    public string type = "", _group = "", iD = "", action = "", contentMode = "", description = "";
    public string value1 = "", value2 = "", targetDataId = "", rarity = "", duration = "";
    public int points;
    public float cooldown;
    public int ArbitraryIndexingIgnore;
}

public class DailyTasksExportObj : TasksExportObj;

public class DefaultTasksExportObj : TasksExportObj;

public class QuestTasksExportObj : TasksExportObj
{
    public int QuestNextId;
}
