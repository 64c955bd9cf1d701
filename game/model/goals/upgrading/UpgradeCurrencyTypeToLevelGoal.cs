/*
 * Counts cards that stand at a level, not single upgrades. Activation recounts the cards from
 * their present levels, and after that each upgrade event adds one when it crosses the level. Both
 * steps use levelIndex, since cards count from 0 and the data from 1.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts the cards of one type that have reached a level.</summary>
public class UpgradeCurrencyTypeToLevelGoal(
    UpgradeCurrencyTypeToLevelGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : UpgradeCardsOfTypeGoal<UpgradeCurrencyTypeToLevelGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new UpgradeCurrencyTypeToLevelGoalExtendedData())
{
    /// <summary>The level as cards count theirs, from 0.</summary>
    public double levelIndex => _goalData.level - 1;

    /// <summary>
    /// Replaces the saved progress, where the base version only raises it. With level 5 and cards
    /// at 4, 6 and 1, two count; an amount of 1 caps that to 1.
    /// </summary>
    protected override void Recount() => _goalSequenceSavedData.SetProgression(
        Math.Min(_upgradeableCurrencies.Count(card => card.currentLevel >= levelIndex), _goalData.amount));

    /// <summary>Tells each upgrade of the type, also when it doesn't reach the level.</summary>
    protected override void OnUpgradeCurrency(UpgradeCurrencyAction upgradeCurrencyAction)
    {
        if (!Counts(upgradeCurrencyAction.upgradeableCurrency)) return;
        // Only the crossing counts, so a card isn't counted again later. For level 5 the index is
        // 4: going from 3 to 4 or from 2 to 7 gives 1, from 4 to 5 gives 0.
        bool hasReachedLevel = upgradeCurrencyAction.previousIndex < levelIndex && levelIndex <= upgradeCurrencyAction.newIndex;
        IncreaseProgress(hasReachedLevel ? 1 : 0);
    }
}

/// <summary>There are texts for characters and businesses only.</summary>
public class UpgradeCurrencyTypeToLevelGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Data.CurrencyType switch
    {
        CurrencyType.CardBusiness => Translator.Phrase("goal_renovate_generator_title_" + Number),
        CurrencyType.CardCharacter => Translator.Phrase("goal_upgrade_character_title" + (Data.amount > 1 ? "_plural" : "")),
        _ => throw new ArgumentOutOfRangeException(nameof(Data.CurrencyType), Data.CurrencyType, null),
    };

    /// <summary>
    /// Shows the level as the data has it, from 1, not levelIndex.
    /// </summary>
    public override string GoalWording => Data.CurrencyType switch
    {
        CurrencyType.CardBusiness => Translator.PhraseVar("upgrade_generator_to_level_wording", Data.amount, Data.level),
        CurrencyType.CardCharacter => Translator.PhraseVar("upgrade_character_to_level_wording", Data.amount, Data.level),
        _ => throw new InvalidOperationException("Goal wording not found for " + Data.id),
    };

    private UpgradeCurrencyTypeToLevelGoalData Data => (UpgradeCurrencyTypeToLevelGoalData)Goal.goalData;
}
