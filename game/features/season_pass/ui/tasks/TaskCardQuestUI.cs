/*
 * Writes a quest's place in the first group that holds its ID, once the base has loaded the task.
 */
namespace Features.GamePass;

/// <summary>Also tells which link of its chain the quest is.</summary>
public class TaskCardQuestUI : TaskCardUI
{
    public override TaskType TaskType => TaskType.Quest;

    protected override void GetData()
    {
        base.GetData();
        List<QuestTask>? chain = Running.Template.QuestGroupsData.QuestGroups.Select(group => group.QuestTasks)
            .FirstOrDefault(quests => quests.Exists(IsThis));
        // Index 1 of 5 reads "2/5"; no group, no text.
        _bottomDisplayText.Text = chain is null ? "" : $"{chain.FindIndex(IsThis) + 1}/{chain.Count}";

        bool IsThis(QuestTask quest) => quest.ID == taskData.ID;
    }
}
