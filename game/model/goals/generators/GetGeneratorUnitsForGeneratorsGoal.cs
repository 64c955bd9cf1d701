/*
 * Counts the businesses that own enough units and compares that count with generatorAmount, so any
 * of the stage's businesses can help. GeneratorCountGoal supplies the flow: Activate counts those
 * already there and listens to the others, and Check adds 1 when another gets there. SetGenerators
 * has to come before Activate.
 */
using Localization;

namespace Veltrane;

/// <summary>Asks for so many units of some of the stage's businesses, whichever they are.</summary>
public class GetGeneratorUnitsForGeneratorsGoal(
    GetGeneratorUnitsForGeneratorsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
    IDifficultyManager difficultyManager, IEventManager eventManager)
    : GeneratorCountGoal<GetGeneratorUnitsForGeneratorsGoalData, IncrementGeneratorUnitAction>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new GetGeneratorUnitsForGeneratorsGoalExtendedData())
{
    /// <summary>
    /// With an amount of 10 and a generatorAmount of 3 the target is 3: 30 units in a single
    /// business count as 1, not as 3.
    /// </summary>
    public override double targetProgression => _goalData.generatorAmount;

    public double amount => Scale(_goalData.amount);

    protected override EventHandler<IncrementGeneratorUnitAction> Listener => OnPostIncrementGeneratorUnit;

    public override void SetGenerators(IGenerator[] generators)
    {
        base.SetGenerators(generators);
        // With 2 businesses and a generatorAmount of 3 the target would be out of reach, so this
        // is reported.
        if (generators.Length < _goalData.generatorAmount)
            Report("the generatorAmount from the goal data must be less or equal to the number of generators.");
    }

    public override void Activate()
    {
        StoreTarget();
        base.Activate();
    }

    protected override bool HasReached(IGenerator generator) => generator.generatorSavedData.generatorUnit >= _goalData.amount;

    protected void OnPostIncrementGeneratorUnit(IncrementGeneratorUnitAction incrementGeneratorUnitAction) =>
        Check(incrementGeneratorUnitAction.generator);
}

public class GetGeneratorUnitsForGeneratorsGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_get_units_for_all_generators_title");

    public override string GoalWording => Translator.PhraseVar(
        "goal_get_units_for_generators_wording", Data.amount, Data.generatorAmount);

    /// <summary>
    /// The cast relies on these texts belonging to a GetGeneratorUnitsForGeneratorsGoal, whose goal
    /// data has this type.
    /// </summary>
    private GetGeneratorUnitsForGeneratorsGoalData Data => (GetGeneratorUnitsForGeneratorsGoalData)Goal.goalData;
}
