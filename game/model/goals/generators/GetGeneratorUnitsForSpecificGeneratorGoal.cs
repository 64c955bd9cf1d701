/*
 * Follows the units of one business. SetGenerators has to find it first; Activate then sets the
 * progress to the units owned now, and later purchases and increments add to that.
 */
namespace Veltrane;

/// <summary>Asks for so many units of one business.</summary>
public class GetGeneratorUnitsForSpecificGeneratorGoal(
    GetGeneratorUnitsForSpecificGeneratorGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
    IDifficultyManager difficultyManager, IEventManager eventManager)
    : SpecificGeneratorGoal<GetGeneratorUnitsForSpecificGeneratorGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new GetGeneratorUnitsForSpecificGeneratorGoalExtendedData())
{
    public override void Activate()
    {
        // Replaces the saved progress, so units gained while the goal was inactive count as well:
        // a business with 12 units starts it at 12. Without a business the saved progress stays.
        if (_generator is not null) _goalSequenceSavedData.SetProgression(_generator.generatorSavedData.generatorUnit);
        base.Activate();
    }

    protected override void SubscribeEventListener()
    {
        Listen<BuyGeneratorAction>(OnPostBuyGenerator, _generator);
        Listen<IncrementGeneratorUnitAction>(OnPostIncrementGeneratorUnit, _generator);
    }

    /// <summary>
    /// A purchase adds all units the business holds at that moment, an increment only its own
    /// value.
    /// </summary>
    protected void OnPostBuyGenerator(BuyGeneratorAction buyGeneratorAction) =>
        IncreaseProgress(buyGeneratorAction.generator.generatorSavedData.generatorUnit);

    protected void OnPostIncrementGeneratorUnit(IncrementGeneratorUnitAction incrementGeneratorUnitAction) =>
        IncreaseProgress(incrementGeneratorUnitAction.value);
}

public class GetGeneratorUnitsForSpecificGeneratorGoalExtendedData()
    : SpecificGeneratorGoalExtendedData("goal_get_units_for_specific_generator");
