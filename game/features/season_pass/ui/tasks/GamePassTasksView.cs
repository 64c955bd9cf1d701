/*
 * Shows the tasks that can be done as cards, which move between two lists. ShowTasks first retires
 * all visible cards through Clean, then takes a resting card of the right type for each task, or
 * creates one. UpdateTasksView feeds it from the active slots, leaving out what CanBeDone rejects.
 */
using Core;

namespace Features.GamePass;

/// <summary>Shows tasks as cards, and keeps the cards for the next time.</summary>
public class GamePassTasksView : Component
{
    [Authored]
    private Node _tasksParent = null!;
    [Authored]
    private Template _taskCardDefaultUITemplate = null!;
    [Authored]
    private Template _taskCardDailyUITemplate = null!;
    [Authored]
    private Template _taskCardQuestUITemplate = null!;

    /// <summary>
    /// A card is either here and visible, or in _restingCards and hidden.
    /// </summary>
    private readonly List<TaskCardUI> _spawnedTasks = [];
    private readonly List<TaskCardUI> _restingCards = [];

    /// <summary>Shows what the active slots offer.</summary>
    public void UpdateTasksView(IEnumerable<ITaskSlotState> slots) =>
        ShowTasks(slots.Where(slot => slot.Status == SlotStatus.Active).Select(slot => slot.ActiveTask).OfType<ITaskState>().Where(CanBeDone));

    public void ShowTasks(IEnumerable<ITaskState> tasks)
    {
        Clean();
        foreach (ITaskState task in tasks)
        {
            TaskCardUI card = TakeCard(task.TaskType);
            card.SetTask(task);
            card.Object.SetActive(true);
            // A reused card still has its old place among its siblings; moving it last gives the
            // order of the tasks.
            card.Node.SetAsLastSibling();
            _spawnedTasks.Add(card);
        }
    }

    public void Clean()
    {
        _spawnedTasks.ForEach(card => card.Object.SetActive(false));
        // Has to come before Clear, or the cards would be lost for reuse.
        _restingCards.AddRange(_spawnedTasks);
        _spawnedTasks.Clear();
    }

    /// <summary>In the end the town runs out of goals and of cards to improve. Events bring goals of their own.</summary>
    private static bool CanBeDone(ITaskState task)
    {
        var stats = Running.Services.Resolve<EntityStats>();
        // A finished task stays, whatever its action, so that it isn't hidden before it is
        // claimed.
        if (task.Status == TaskStatus.ReadyForClaim || stats.IsInEvent) return true;
        // Exists is false for an empty list, so an upgrade task shows only while some card is
        // below its top level. Actions not named here are always shown.
        return Running.Runner.GetTaskData<TaskModel>(task).Action switch
        {
            "CompleteGoals" => stats.CurrentStageIndex < stats.MaxStageIndex || stats.ActiveEvent is { Running: true }
                || stats.CurrentStage?.activeGoals.Any(goal => goal is not null) == true,
            "UpgradeBusinesses" => stats.AllGeneratorCards.Exists(card => !card.isMaxLevel),
            "UpgradeCharacters" => stats.AllCharacterCards.Exists(card => !card.isMaxLevel),
            _ => true,
        };
    }

    private TaskCardUI TakeCard(TaskType type)
    {
        // The type has to match, since SetTask throws for a task of another kind.
        if (_restingCards.Find(card => card.TaskType == type) is { } resting)
        {
            // Taken out at once, so that the next task of this type can't get the same card.
            _restingCards.Remove(resting);
            return resting;
        }
        Template template = type switch
        {
            TaskType.Daily => _taskCardDailyUITemplate,
            TaskType.Quest => _taskCardQuestUITemplate,
            _ => _taskCardDefaultUITemplate,
        };
        return template.Create<TaskCardUI>(_tasksParent);
    }
}
