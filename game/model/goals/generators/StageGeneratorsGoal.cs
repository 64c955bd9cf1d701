/*
 * Keeps the stage's businesses for goals that look at all of them. SetGenerators must come before
 * activation, and again after Deactivate, which empties the list.
 */
namespace Veltrane;

/// <summary>The base of the goals about all businesses of the stage.</summary>
public abstract class StageGeneratorsGoal<TData>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : Goal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData), IGeneratorGoal
    where TData : class, IGoalData
{
    protected IGenerator[] _generators = [];

    public IGenerator[] generators => _generators;

    /// <summary>
    /// Keeps the caller's array itself, not a copy.
    /// </summary>
    public virtual void SetGenerators(IGenerator[] generators) => _generators = generators;

    /// <summary>
    /// No single business stands for such a goal.
    /// </summary>
    public IGenerator? GetGenerator() => null;

    public override void Deactivate()
    {
        base.Deactivate();
        _generators = [];
    }
}
