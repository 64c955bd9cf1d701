namespace Veltrane;

/// <summary>Raises a card by one level. Whatever the card modifies hears of it as a change of its modifier.</summary>
public class UpgradeCurrencyAction(ICurrencyManager currencyManager) : ModifierIndexChangedEvent, IAction
{
    private static readonly Type[] _typesToDispatchAs = [typeof(UpgradeCurrencyAction), typeof(ModifierIndexChangedEvent)];
    private IContent? _content;
    private bool _cameTooLate;

    /// <summary>Nobody hears of an upgrade that didn't happen.</summary>
    public override Type[] dispatchAs => _cameTooLate ? [] : _typesToDispatchAs;

    public IUpgradeableCurrency upgradeableCurrency { get; private set; } = null!;
    public double SpentCards { get; private set; }
    public double SpentCurrencySoft { get; private set; }

    /// <summary>What the caller spent to make up for missing resources.</summary>
    public double SpentCurrencyHard { get; private set; }

    public void Load(
        IUpgradeableCurrency upgradeable, IContent content, ISharedContent sharedContent, double analyticsHardCurrencySpent)
    {
        upgradeableCurrency = upgradeable;
        _content = content;
        SpentCurrencyHard = analyticsHardCurrencySpent;
        modifier = upgradeable;
        ReadLevel();
    }

    public void Do()
    {
        // Another upgrade may have come first while this one waited in the queue.
        _cameTooLate = !upgradeableCurrency.CanUpgrade();
        if (_cameTooLate) return;
        ReadLevel();
        PayForUpgrade();
        Upgrade();
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        upgradeableCurrency = null!;
        _content = null;
        _cameTooLate = false;
        SpentCards = 0;
        SpentCurrencySoft = 0;
        SpentCurrencyHard = 0;
    }

    protected void PayForUpgrade()
    {
        string source = $"{upgradeableCurrency.upgradeableId}_upgrade_lvl_{newIndex}";
        UpgradeLevelData level = upgradeableCurrency.GetLevelUpgradeData(previousIndex)!;
        foreach (UpgradeRequirement requirement in level.upgradeRequirements)
        {
            if (requirement.requirementId == upgradeableCurrency.upgradeableId) SpentCards = requirement.requiredAmount;
            if (requirement.requirementId == _content?.contentData.SoftCurrencyId) SpentCurrencySoft = requirement.requiredAmount;
            currencyManager.RemoveCurrencyAmount(requirement.requirementId, requirement.requiredAmount, source);
        }
    }

    protected void Upgrade() => upgradeableCurrency.upgradeableSavedData.Upgrade();

    private void ReadLevel()
    {
        previousIndex = upgradeableCurrency.upgradeableSavedData.UpgradeLevel;
        newIndex = previousIndex + 1;
    }
}
