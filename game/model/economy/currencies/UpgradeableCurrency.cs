/*
 * Extends a currency with levels, upgrade prices and modifiers. CanUpgrade compares the
 * requirements of the current level with the balances in the currency manager, and Upgrade then
 * queues an action rather than paying or raising the level itself. The level lives in the saved
 * record that the base class also uses for the amount. A first gain additionally queues a
 * ModifierIndexChangedEvent, by one of two paths depending on whether the spray is held.
 */
using System.Numerics;
using UI;

namespace Veltrane;

public class UpgradeableCurrency : Currency, IUpgradeableCurrency
{
    private readonly IUpgradeableCurrencyManager _currencyManager;
    private readonly IUpgradeableCurrencyData _upgradeableCurrencyData;
    private readonly UpgradeableCurrencySavedData _upgradeableCurrencySavedData;

    public UpgradeableCurrency(UpgradeableCurrencyParameters parameters)
        : base(new CurrencyParameters
        {
            currencyData = parameters.currencyData,
            currencySavedData = parameters.currencySavedData,
            actionManager = parameters.actionManager,
            tagDatas = parameters.tagDatas,
            rarityData = parameters.rarityData,
        })
    {
        // Set only after the base constructor has run, so that constructor must not come to call
        // an override that needs these fields.
        _currencyManager = parameters.currencyManager;
        _upgradeableCurrencyData = parameters.currencyData;
        // The same object that the base class holds, so amount and level stay in one record.
        _upgradeableCurrencySavedData = parameters.currencySavedData;
    }

    public IUpgradeableSavedData upgradeableSavedData => _upgradeableCurrencySavedData;

    public IUpgradeableCurrencyData UpgradeableCurrencyData => _upgradeableCurrencyData;

    public string upgradeableId => _upgradeableCurrencyData.id;

    public int currentLevel => _upgradeableCurrencySavedData.upgradeLevel;

    /// <summary>
    /// Levels count from 0, one entry each: five entries give a highest level of 4. With no entries
    /// this is -1, and level 0 already counts as the highest.
    /// </summary>
    public int maxLevel => _upgradeableCurrencyData.upgradeLevelDatas.Length - 1;

    /// <summary>Also when a saved level lies beyond what the data has now.</summary>
    public bool isMaxLevel => currentLevel >= maxLevel;

    public bool isNew => _upgradeableCurrencySavedData.isNew;

    // The first thing that a level asks for is the card itself. The last one need not ask for anything.
    public float levelProgress => CurrentRequirements is [var cards, ..]
        ? Math.Clamp((float)(Get() / cards.requiredAmount), 0f, 1f)
        : 1f;

    /// <summary>
    /// Both are needed: a card that is owned but not available doesn't modify anything, nor does
    /// one that is only on offer.
    /// </summary>
    public bool canBeApplied => available && obtained;

    public int modifierDataIndex => currentLevel;

    public IModifierDataCollection modifierDataCollection => _upgradeableCurrencyData;

    /// <summary>
    /// Empty when the data has no entry for the level, so callers needn't check for null.
    /// </summary>
    private UpgradeRequirement[] CurrentRequirements => GetLevelUpgradeData(currentLevel)?.upgradeRequirements ?? [];

    public UpgradeLevelData? GetLevelUpgradeData(int upgradeLevel) =>
        _upgradeableCurrencyData.GetUpgradeDataForLevel(upgradeLevel);

    /// <summary>How much of that currency the next level takes; -1 when it takes none or there is no next level.</summary>
    public double GetUpgradeRequirement(string requirementId)
    {
        // The last level may have an entry too, but it leads nowhere, so its requirements are not
        // reported.
        if (isMaxLevel)
            return -1;
        return Array.Find(CurrentRequirements, one => one.requirementId == requirementId)?.requiredAmount ?? -1;
    }

    public bool CanUpgrade() => CanUpgrade(out _);

    /// <summary>Names the first currency that is short; none at the highest level.</summary>
    public bool CanUpgrade(out string? missingCurrencyId)
    {
        missingCurrencyId = null;
        if (isMaxLevel)
            return false;
        // The order in the data decides which shortage is named. A level without requirements
        // passes and can be left for free.
        foreach (UpgradeRequirement requirement in CurrentRequirements)
        {
            if (IsMet(requirement))
                continue;
            missingCurrencyId = requirement.requirementId;
            return false;
        }

        return true;
    }

    public void Upgrade(IContent content, ISharedContent sharedContent, double analyticsHardCurrencySpent)
    {
        // Checked again here, so a caller may call without asking first; an upgrade that can't be
        // paid is silently ignored.
        if (!CanUpgrade())
            return;
        UpgradeCurrencyAction action = _actionManager.GetAction<UpgradeCurrencyAction>();
        action.Load(this, content, sharedContent, analyticsHardCurrencySpent);
        _actionManager.QueueAction(action, this);
    }

    /// <summary>
    /// Compares each modifier with the level before. For amounts 1, 1.5, 1.5 it is listed for level
    /// 1 but not for level 2. Level 0 has no level before it, so the comparison must be skipped
    /// there. An amount that falls isn't listed.
    /// </summary>
    public List<IModifierData> getChangedModifiersForLevel(int level) =>
    [
        .. _upgradeableCurrencyData.modifierDatas
            .Where(data => level == 0 || data.GetAmount(level - 1) < data.GetAmount(level)),
    ];

    /// <summary>Only the spray can be held back: a first copy works at once.</summary>
    public override void Add(
        double amount, string source, Vector2 location, SprayVisuals sprayVisuals, ParticleCount particleCount,
        bool holdSpray = false)
    {
        // Read before base.Add, which sets the obtained flag.
        bool wasObtained = obtained;
        base.Add(amount, source, location, sprayVisuals, particleCount, holdSpray);
        // With the spray held, base.Add returns before CheckObtainedEvent, so the check has to be
        // made here. Without the condition, a direct first gain would queue the event twice.
        if (holdSpray)
            CheckStartedToModify(wasObtained);
    }

    protected override void CheckObtainedEvent(bool wasObtained, string source)
    {
        // The base goes first, so the obtained event is queued ahead of the modifier event.
        base.CheckObtainedEvent(wasObtained, source);
        CheckStartedToModify(wasObtained);
    }

    /// <summary>A card that is first obtained starts to modify others, who must hear of it.</summary>
    private void CheckStartedToModify(bool wasObtained)
    {
        // Continues only for the call that turned obtained from false to true.
        if (wasObtained || !obtained)
            return;
        ModifierIndexChangedEvent changed = _actionManager.GetEvent<ModifierIndexChangedEvent>();
        changed.modifier = this;
        // Equal indexes on purpose: the event tells of a start, not of a step between levels.
        changed.previousIndex = 0;
        changed.newIndex = 0;
        _actionManager.QueueEvent(changed, this);
    }

    /// <summary>
    /// A balance equal to the required amount is enough. An unknown currency counts as 0 and so
    /// isn't met.
    /// </summary>
    private bool IsMet(UpgradeRequirement requirement)
    {
        try
        {
            return requirement.CanUpgrade(_currencyManager.GetCurrencyAmount(requirement.requirementId));
        }
        catch (InvalidUpgradeRequirementException exception)
        {
            // A requirement of 0 or less makes CanUpgrade throw. It is reported and counts as
            // unmet, so bad data blocks the upgrade and its id is named as the missing one.
            _actionManager.SendException(this, exception);
            return false;
        }
    }
}
