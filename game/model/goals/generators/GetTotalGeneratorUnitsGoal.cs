/*
 * Adds up the units of all businesses in the stage. Activate stores the target, sets the progress
 * to the sum of the units owned now and then lets base.Activate go on; later purchases and
 * increments raise the progress without a new sum. SetGenerators has to run first, as the sum is
 * taken over _generators.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts the units of all businesses together.</summary>
public class GetTotalGeneratorUnitsGoal(
    GetTotalGeneratorUnitsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : StageGeneratorsGoal<GetTotalGeneratorUnitsGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new GetTotalGeneratorUnitsGoalExtendedData())
{
    public override void SetGenerators(IGenerator[] generators)
    {
        base.SetGenerators(generators);
        if (generators.Length == 0) Report("no generator in this stage");
    }

    public override void Activate()
    {
        StoreTarget();
        // The sum replaces the saved progress: businesses with 10, 5 and 0 units start the goal at
        // 15.
        _goalSequenceSavedData.SetProgression(_generators.Sum(generator => generator.generatorSavedData.generatorUnit));
        base.Activate();
    }

    protected override void SubscribeEventListener()
    {
        // Neither subscription names a business, so one listener per action serves the whole
        // stage.
        Listen<BuyGeneratorAction>(OnPostBuyGenerator);
        Listen<IncrementGeneratorUnitAction>(OnPostIncrementGeneratorUnit);
    }

    protected void OnPostBuyGenerator(BuyGeneratorAction buyGeneratorAction) =>
        IncreaseProgress(buyGeneratorAction.generator.generatorSavedData.generatorUnit);

    protected void OnPostIncrementGeneratorUnit(IncrementGeneratorUnitAction incrementGeneratorUnitAction) =>
        IncreaseProgress(incrementGeneratorUnitAction.value);
}

public class GetTotalGeneratorUnitsGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_get_units_for_all_generators_title");

    public override string GoalWording => Translator.PhraseVar("goal_get_units_total_generators_wording", Goal.goalData.amount);
}
