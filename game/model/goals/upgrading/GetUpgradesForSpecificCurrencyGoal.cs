/*
 * Follows the level of one upgradeable currency. SetCurrencies finds it by id and has to run
 * before Activate, which sets the progress to the level reached so far; each UpgradeCurrencyAction
 * then adds 1. Deactivate forgets the card, so SetCurrencies is needed again before the next
 * activation.
 */
using Localization;

namespace Veltrane;

/// <summary>Its progress is the level of one card; without the card every upgrade counts.</summary>
public class GetUpgradesForSpecificCurrencyGoal(
    GetUpgradesForSpecificCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
    IDifficultyManager difficultyManager, IEventManager eventManager)
    : Goal<GetUpgradesForSpecificCurrencyGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new GetUpgradesForSpecificCurrencyGoalExtendedData()),
        ICurrencyGoal
{
    private IUpgradeableCurrency? _upgradeable;

    public IUpgradeableCurrency? upgradeable => _upgradeable;

    public override double targetProgression => Scale(_goalData.amount, _upgradeable?.maxLevel ?? 0);

    public void SetCurrencies(ICurrency[] currencies)
    {
        ICurrency? currency = Array.Find(currencies, currency => currency.currencyData.id == _goalData.currencyId);
        // Null both for a missing currency and for one that can't be upgraded; the first case
        // meets both checks below, the second only the latter.
        _upgradeable = currency as IUpgradeableCurrency;
        if (currency is null) Report("goal initialised without ICurrency of id: " + _goalData.currencyId);
        if (_upgradeable is null) Report("goal initialised without an IUpgradeableCurrency that implements IUpgradeable.");
        else if (_goalData.amount > _upgradeable.maxLevel) Report("goal asked for upgrades beyond the IUpgradeableCurrency.maxLevel.");
    }

    public override void Activate()
    {
        // Replaces the saved progress, so upgrades made while the goal was inactive count too: a
        // card at level 3 starts the goal at 3.
        if (_upgradeable is not null) _goalSequenceSavedData.SetProgression(_upgradeable.upgradeableSavedData.UpgradeLevel);
        base.Activate();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _upgradeable = null;
    }

    protected override void SubscribeEventListener() => Listen<UpgradeCurrencyAction>(OnUpgradeCurrency, _upgradeable);

    protected void OnUpgradeCurrency(UpgradeCurrencyAction upgradeCurrencyAction) => IncreaseProgress(1);
}

/// <summary>
/// Builds the texts from the goal's card, so they depend on SetCurrencies having run. An amount of
/// 4 reads as level 5 in the wording.
/// </summary>
public class GetUpgradesForSpecificCurrencyGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.PhraseVar(Key + "_title", NameOf(Card));

    /// <summary>Names the level to reach, as the player counts them: from 1.</summary>
    public override string GoalWording => Translator.PhraseVar(Key + "_wording", NameOf(Card), Goal.goalData.amount + 1);

    private IUpgradeableCurrency? Card => ((GetUpgradesForSpecificCurrencyGoal)Goal).upgradeable;

    /// <summary>
    /// Without a card the comparison is false, so the upgrade texts are used.
    /// </summary>
    private string Key => Card?.currencyData.CurrencyType == CurrencyType.CardBusiness
        ? "goal_renovate_specific_currency"
        : "goal_upgrade_specific_currency";
}
