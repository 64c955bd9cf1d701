/*
 * Shows what a business gains from its next level and what that level takes, and lets one tap buy
 * the missing items and upgrade. Initialize wires the button, builds a MissingItems from the
 * level's requirements, fills the gains and then picks one of two layouts by whether anything is
 * missing. The button does the same in both layouts; only its look and the listed amounts differ.
 * Levels count from zero in the data and from one on the screen.
 */
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Asks whether a business is to rise a level, and sells what is missing for that in the same tap.</summary>
public class RenovateConfirmModal : ConfirmModal
{
    /// <summary>The ids of the modifier categories that count as earnings, and as speed.</summary>
    [Authored(Optional = true)]
    private string _generatorEarningsCategoryAdd = "", _generatorEarningsCategoryMult = "", _generatorSpeedCategoryAdd = "", _generatorSpeedCategoryMult = "";

    [Authored]
    private SceneObject _canAffordLayout = null!, _buyItemsLayout = null!;

    /// <summary>
    /// Each of these gets the same content from ShowGains, so the gains are there whichever layout
    /// is on.
    /// </summary>
    [Authored]
    private RenovateBaseDisplay[] _renovateBaseDisplays = [];

    [Authored]
    private Label _lastWordDisplay = null!;

    /// <summary>What the level takes, for a player who has it.</summary>
    [Authored]
    private Label _requirementsDisplay = null!;

    [Authored]
    private Label _missingItemsCostDisplay = null!;

    /// <summary>The cards, and the soft currency.</summary>
    [Authored]
    private MissingItemDisplay _missingItems0 = null!, _missingItems1 = null!;

    [Authored]
    private Sprite _upgradeAvailableButtonBackground = null!, _buyItemsButtonBackground = null!;

    [Authored]
    private SceneObject _upgradeAvailableLabel = null!, _buyItemsButtonLabel = null!;

    private IUpgradeableCurrency _businessUpgradeableCurrency = null!;
    private EntityStats _entityStats = null!;
    /// <summary>
    /// Stays null when Initialize finds no requirements, and the positive button then buys nothing.
    /// </summary>
    private MissingItems? _missingItems;

    public override bool EndsWithEvent => true;

    /// <param name="upgradeLevelData">What it takes to leave the card's present level.</param>
    public void Initialize(UpgradeLevelData upgradeLevelData, IUpgradeableCurrency upgradeableCurrency)
    {
        base.Initialize();
        // The callback reads _missingItems when the button is tapped, not now, so it can be wired
        // before the field is set. It is also in place when Initialize returns early below.
        CloseAfter(PositiveButton, () => _missingItems?.BuyAndUpgrade());
        _businessUpgradeableCurrency = upgradeableCurrency;
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        // The pattern needs at least one entry, so both a null and an empty list end up in the
        // error. The gains, the layouts and the prices are then left untouched.
        if (upgradeLevelData.upgradeRequirements is not [_, ..] requirements)
        {
            Debug.LogError("This upgradeableCurrency has no upgrade requirements");
            return;
        }
        _missingItems = new MissingItems(upgradeableCurrency, requirements, DependencyContainer);
        foreach (RenovateBaseDisplay display in _renovateBaseDisplays) ShowGains(display);
        _lastWordDisplay.ShowLastWord(upgradeableCurrency, DependencyContainer);
        ShowLayout(_missingItems.IsNothing);
        // A player who has everything sees the full requirements side by side, each with its icon;
        // otherwise only the missing part and its price are filled in.
        if (_missingItems.IsNothing) _requirementsDisplay.Text = string.Join("    ", requirements.Select(one => Amount(one.requirementId, one.requiredAmount)));
        else ShowMissingItems(_missingItems);
    }

    /// <summary>
    /// The layout, the label on the button and its background switch together from the one flag, so
    /// the button can't offer a purchase while the other layout says that all is there.
    /// </summary>
    private void ShowLayout(bool canAfford)
    {
        _canAffordLayout.SetActive(canAfford);
        _upgradeAvailableLabel.SetActive(canAfford);
        _buyItemsLayout.SetActive(!canAfford);
        _buyItemsButtonLabel.SetActive(!canAfford);
        PositiveButton.Get<Picture>()!.Sprite = canAfford ? _upgradeAvailableButtonBackground : _buyItemsButtonBackground;
    }

    private void ShowMissingItems(MissingItems missing)
    {
        // The two slots are fixed, the cards first and the currency second. Both get Write, so
        // their amounts look the same as the requirements and the total, which is in hard currency
        // and needs its id to be known.
        _missingItems0.Show(missing.Cards, Write);
        _missingItems1.Show(missing.Currency, Write);
        _missingItemsCostDisplay.Text = Amount(_entityStats.HardCurrencyId!, missing.TotalCost);

        string Write(MissingItems.Item item) => Amount(item.Currency.currencyData.id, item.Count);
    }

    private string Amount(string currencyId, double amount)
    {
        // The card being upgraded gets the general cards icon instead of its own sprite. For other
        // ids the sprite comes from the currency's visuals, and an unknown currency or one without
        // visuals leaves the icon null.
        string? icon = currencyId == _businessUpgradeableCurrency.upgradeableId ? "Icon_Cards" : _entityStats.GetCurrency(currencyId)?.GetVisuals()?.SpriteAsset;
        return SpriteTag.Of(icon) + Translator.AbbreviateNumberShort(amount);
    }

    private void ShowGains(RenovateBaseDisplay display)
    {
        IUpgradeableCurrency card = _businessUpgradeableCurrency;
        // At a current level of 2 the labels read 3 and 4, the present amounts come from
        // GetAmount(2) and the next ones from GetAmount(3).
        int level = card.currentLevel;
        display.BusinessNameDisplay.Text = card.GetVisuals()!.CurrencyName;
        display.BusinessStickerDisplay.Sprite = card.GetVisuals()!.IconSmall;
        display.CurrentLevelDisplay.Text = $"{level + 1}";
        display.TargetLevelDisplay.Text = $"{level + 2}";
        // Both are hidden first, because the loop shows a stat only when the business has a
        // modifier of that category. One with earnings alone shows no speed.
        display.StatDisplay0.Hide();
        display.StatDisplay1.Hide();
        List<IModifierData> changing = card.getChangedModifiersForLevel(level + 1);
        foreach (IModifierData modifier in UpgradeFacts.Modifiers(card))
        {
            string category = modifier.modifierCategoryId;
            // A modifier that the next level doesn't change gets null, so its display is handed
            // the present amount without a next one.
            double? next = changing.Contains(modifier) ? modifier.GetAmount(level + 1) : null;
            // Additive and multiplying modifiers share one display for each stat. A modifier whose
            // category matches none of the four ids is left out.
            if (category == _generatorEarningsCategoryAdd || category == _generatorEarningsCategoryMult)
                display.StatDisplay0.Show(UpgradeFacts.CategoryLook(modifier)?.InlineSprite, modifier.GetAmount(level), next);
            else if (category == _generatorSpeedCategoryAdd || category == _generatorSpeedCategoryMult)
                display.StatDisplay1.Show("Icon_Hourglass", modifier.GetAmount(level), next);
        }
    }

    /// <summary>The business and its step from one level to the next.</summary>
    public class RenovateBaseDisplay
    {
        [Authored]
        public Label BusinessNameDisplay = null!, CurrentLevelDisplay = null!, TargetLevelDisplay = null!;

        [Authored]
        public Picture BusinessStickerDisplay = null!;

        /// <summary>The earnings, and the speed.</summary>
        [Authored]
        public RenovateStatDisplay StatDisplay0 = null!, StatDisplay1 = null!;
    }
}
