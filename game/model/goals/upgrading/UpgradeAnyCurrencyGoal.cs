/*
 * Puts no condition on the card: the base class filters the stage's cards and the upgrade events
 * through Counts, which here accepts all.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts upgrades of any card.</summary>
public class UpgradeAnyCurrencyGoal(
    UpgradeAnyCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : UpgradeCardsGoal<UpgradeAnyCurrencyGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new UpgradeAnyCurrencyGoalExtendedData())
{
    /// <summary>
    /// With amount 10 and cards that have 3 and 4 levels left, activation finds 7 left and raises
    /// progress to at least 3.
    /// </summary>
    protected override bool Counts(IUpgradeableCurrency card) => true;
}

public class UpgradeAnyCurrencyGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_upgrade_any_currency_title");

    public override string GoalWording => Translator.Phrase("goal_upgrade_any_currency_wording");
}
