/*
 * Counts the businesses of the stage that own enough units, and needs all of them.
 * GeneratorCountGoal drives it: Activate recounts with HasReached and listens to the businesses
 * still short, and each unit increment goes through Check, which stops listening to a business
 * once it is there. SetGenerators must run before Activate, since both the count and the target
 * come from _generators.
 */
using Localization;

namespace Veltrane;

/// <summary>Asks for so many units of every business of the stage.</summary>
public class GetGeneratorUnitsForAllGeneratorsGoal(
    GetGeneratorUnitsForAllGeneratorsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
    IDifficultyManager difficultyManager, IEventManager eventManager)
    : GeneratorCountGoal<GetGeneratorUnitsForAllGeneratorsGoalData, IncrementGeneratorUnitAction>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new GetGeneratorUnitsForAllGeneratorsGoalExtendedData())
{
    /// <summary>
    /// A number of businesses, not of units: in a stage of 5 businesses the progress runs from 0 to
    /// 5, however many units are asked for.
    /// </summary>
    public override double targetProgression => _generators.Length;

    /// <summary>The units that each business must have.</summary>
    public double amount => Scale(_goalData.amount);

    protected override EventHandler<IncrementGeneratorUnitAction> Listener => OnPostIncrementGeneratorUnit;

    public override void SetGenerators(IGenerator[] generators)
    {
        base.SetGenerators(generators);
        if (generators.Length == 0) Report("no generator in this stage");
    }

    protected override bool HasReached(IGenerator generator) => generator.generatorSavedData.generatorUnit >= amount;

    protected void OnPostIncrementGeneratorUnit(IncrementGeneratorUnitAction incrementGeneratorUnitAction) =>
        Check(incrementGeneratorUnitAction.generator);
}

public class GetGeneratorUnitsForAllGeneratorsGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_get_units_for_all_generators_title");

    public override string GoalWording => Translator.PhraseVar("goal_get_units_for_all_generators_wording", Goal.goalData.amount);
}
