namespace Veltrane;

/// <summary>
/// The base of the goals that count upgrades of several cards. When the cards have fewer upgrades left than the goal asks
/// for, the rest is credited, so that the goal can always be completed.
/// </summary>
public abstract class UpgradeCardsGoal<TData>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : Goal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData), ICurrencyGoal
    where TData : class, IGoalData
{
    protected IUpgradeableCurrency[] _upgradeableCurrencies = [];

    protected virtual string NoCardsReport => "goal asked for upgrades but there is no IUpgradeableCurrency in the stage.";

    protected virtual string TooFewUpgradesReport => "goal asked for upgrades beyond all IUpgradeableCurrency's available upgrades.";

    public void SetCurrencies(ICurrency[] currencies)
    {
        _upgradeableCurrencies = [.. currencies.OfType<IUpgradeableCurrency>().Where(Counts)];
        if (_upgradeableCurrencies.Length == 0) Report(NoCardsReport);
        if (_goalData.amount > _upgradeableCurrencies.Sum(card => card.maxLevel)) Report(TooFewUpgradesReport);
    }

    public override void Activate()
    {
        Recount();
        base.Activate();
    }

    protected abstract bool Counts(IUpgradeableCurrency card);

    protected virtual void Recount()
    {
        int left = _upgradeableCurrencies.Sum(card => Math.Max(0, card.maxLevel - card.currentLevel));
        if (_goalData.amount > left)
            _goalSequenceSavedData.SetProgression(Math.Max(_goalData.amount - left, _goalSequenceSavedData.Progression));
    }

    protected override void SubscribeEventListener() => Listen<UpgradeCurrencyAction>(OnUpgradeCurrency);

    protected virtual void OnUpgradeCurrency(UpgradeCurrencyAction upgradeCurrencyAction)
    {
        if (Counts(upgradeCurrencyAction.upgradeableCurrency)) IncreaseProgress(1);
    }
}
