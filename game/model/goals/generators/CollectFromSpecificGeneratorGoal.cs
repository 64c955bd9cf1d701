/*
 * Adds what is collected from the chosen business to the progress. SetGenerators in the base class
 * has to find the business before the goal subscribes, because the subscription takes whatever
 * _generator holds at that moment.
 */
namespace Veltrane;

/// <summary>Counts what one business was collected from: each cycle is one.</summary>
public class CollectFromSpecificGeneratorGoal : SpecificGeneratorGoal<CollectFromSpecificGeneratorGoalData>
{
    public CollectFromSpecificGeneratorGoal(
        CollectFromSpecificGeneratorGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager, IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectFromSpecificGeneratorGoalExtendedData()) =>
        CheckAmount();

    protected override void SubscribeEventListener() =>
        Listen<CollectFromGeneratorAction>(HandleCollectFromSpecificGenerator, _generator);

    /// <summary>
    /// One action can stand for several cycles: a count of 3 raises the progress by 3, not by 1.
    /// </summary>
    protected void HandleCollectFromSpecificGenerator(CollectFromGeneratorAction collectFromGeneratorAction) =>
        IncreaseProgress(collectFromGeneratorAction.count);
}

public class CollectFromSpecificGeneratorGoalExtendedData() : SpecificGeneratorGoalExtendedData("goal_collect_from_specific_generator");
