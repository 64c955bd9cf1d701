using Core.Analytics;

namespace Veltrane;

/// <summary>Offers a goal to the player for the first time, which fixes its target.</summary>
public class CreateGoalAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<CreateGoalAction>.Own;

    public IGoal goal { get; private set; } = null!;

    /// <summary>The goal's slot.</summary>
    public int index => goal.goalSequenceSavedData.SlotIndex;

    public void Load(IGoal goal) => this.goal = goal;

    public void Do()
    {
        goal.goalSequenceSavedData.SetTargetProgression(goal.targetProgression);
        goal.goalSequenceSavedData.MarkOffered();
        goal.Activate();
        string id = goal.goalData.id;
        AnalyticsMediator.Report(platform => platform.OnGoalOffered(id));
    }

    public override void OnReturnToPool() => goal = null!;
}
