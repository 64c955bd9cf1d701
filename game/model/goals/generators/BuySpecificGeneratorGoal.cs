/*
 * Completes once its business is bought: Activate either finds the purchase in the saved data or
 * listens for a BuyGeneratorAction, which adds 1 to the progress.
 */
namespace Veltrane;

/// <summary>Asks to buy one business.</summary>
public class BuySpecificGeneratorGoal(
    BuySpecificGeneratorGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : SpecificGeneratorGoal<BuySpecificGeneratorGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new BuySpecificGeneratorGoalExtendedData())
{
    /// <summary>
    /// The pattern also fails when _generator is null, so a missing business takes the listening
    /// path instead of throwing.
    /// </summary>
    public override void Activate() => ActivateUnless(isDone: _generator is { generatorSavedData.isPurchased: true });

    protected override void SubscribeEventListener() => Listen<BuyGeneratorAction>(OnPostBuyGenerator, _generator);

    protected void OnPostBuyGenerator(BuyGeneratorAction buyGeneratorAction) => IncreaseProgress(1);
}

public class BuySpecificGeneratorGoalExtendedData() : SpecificGeneratorGoalExtendedData("goal_buy_specific_generator");
