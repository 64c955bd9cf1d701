/*
 * Limits an upgrade goal to cards that match the tags in its data, leaving the matching itself to
 * the currency manager. The second class supplies the texts.
 */
using Core;

namespace Veltrane;

/// <summary>Counts upgrades of the cards that carry one of the tags, or all of them.</summary>
public class UpgradeCurrenciesWithTagsGoal(
    UpgradeCurrenciesWithTagsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : UpgradeCardsGoal<UpgradeCurrenciesWithTagsGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new UpgradeCurrenciesWithTagsGoalExtendedData())
{
    /// <summary>
    /// Resolved while the goal is being constructed, so the loader and its container must exist
    /// before CreateGoal is called.
    /// </summary>
    private readonly ICurrencyManager _currencyManager = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>();

    public string[] tagIds => _goalData.tagIds;

    /// <summary>
    /// Asks about an array of this one card; a result that isn't empty means that it matches.
    /// </summary>
    protected override bool Counts(IUpgradeableCurrency card) =>
        _currencyManager.ReturnCurrenciesWithTags([card], _goalData.tagIds, _goalData.targetAll).Length > 0;
}

public class UpgradeCurrenciesWithTagsGoalExtendedData() : TagGoalExtendedData("goal_upgrade_currencies_with_tags")
{
    protected override string Separator => ((UpgradeCurrenciesWithTagsGoalData)Goal.goalData).targetAll ? " " : " or ";

    protected override string LastNameOfMany(string? tag) => "";
}
