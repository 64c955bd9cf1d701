/*
 * Counts upgrades of cards of one type, with the counting and the type check inherited from the
 * base classes. The extended data picks the texts by the same type, reading it from the goal it
 * belongs to.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts upgrades of the cards of one type.</summary>
public class UpgradeCurrencyTypeGoal(
    UpgradeCurrencyTypeGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : UpgradeCardsOfTypeGoal<UpgradeCurrencyTypeGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new UpgradeCurrencyTypeGoalExtendedData())
{
    public UpgradeCurrencyTypeGoalData UpgradeCurrencyTypeGoalData => _goalData;
}

/// <summary>There are texts for characters and businesses only.</summary>
public class UpgradeCurrencyTypeGoalExtendedData : GoalExtendedData
{
    /// <summary>
    /// Any other type throws here, so a goal for it can count upgrades but can't show a title.
    /// </summary>
    public override string GoalTitle => Data.CurrencyType switch
    {
        CurrencyType.CardBusiness => Translator.Phrase("goal_renovate_generator_title_" + Number),
        CurrencyType.CardCharacter => Translator.Phrase("goal_upgrade_character_title"),
        _ => throw new ArgumentOutOfRangeException(nameof(Data.CurrencyType), Data.CurrencyType, null),
    };

    /// <summary>
    /// Both wordings take the amount as their variable and end their key in Number, whereas only
    /// the business title does so.
    /// </summary>
    public override string GoalWording => Data.CurrencyType switch
    {
        CurrencyType.CardBusiness => Translator.PhraseVar("goal_renovate_generator_wording_" + Number, Data.amount),
        CurrencyType.CardCharacter => Translator.PhraseVar("goal_upgrade_character_wording_" + Number, Data.amount),
        _ => throw new InvalidOperationException("Goal wording not found for " + Data.id),
    };

    /// <summary>
    /// The cast holds only while this is attached to a goal with this data type; another type
    /// throws.
    /// </summary>
    private UpgradeCurrencyTypeGoalData Data => (UpgradeCurrencyTypeGoalData)Goal.goalData;
}
