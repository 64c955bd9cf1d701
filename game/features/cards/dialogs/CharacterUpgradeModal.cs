/*
 * Shows one card's level, prices and next gains, and carries out the upgrade when the player asks
 * for it. Initialize stores the card and fills the display; on the way ShowCosts compares what the
 * player holds with what the level takes and leaves the verdict in _canAfford. OnUpgrade reads
 * that verdict later without checking the holdings again. CollectorUpgradeModal holds this dialog
 * as a panel and fills it through the same Initialize.
 */
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Offers a person's next level: what it takes and what it brings. The collectors' dialog has it as a part.</summary>
public class CharacterUpgradeModal : CardPortraitModal
{
    [Authored]
    private Picture _bizStickerDisplay = null!;

    [Authored]
    private Label _cardCostDisplay = null!;

    [Authored]
    private Picture _currencyIconDisplay = null!;

    [Authored]
    private Label _currencyCostDisplay = null!;

    /// <summary>For a card that helps nobody any more.</summary>
    [Authored]
    private Label _lastWordDisplay = null!;

    /// <summary>Holds the two prices.</summary>
    [Authored]
    private SceneObject _costsDisplay = null!;

    [Authored]
    private SceneObject _isUpgradeableAnimation = null!;

    [Authored]
    private SceneObject _isUpgradeableBadge = null!;

    [Authored]
    private Label modifierNameDisplay = null!;

    [Authored]
    private Picture modifierIconDisplay = null!;

    [Authored]
    private Slider _levelProgressDisplay = null!;

    [Authored]
    private Label _levelDisplay = null!;

    [Authored]
    private Label _cardCountDisplay = null!;

    [Authored]
    private Button _confirmUpgradeButton = null!;

    [Authored]
    private Button _maxLevelButton = null!;

    [Authored]
    private Node _statDisplayParent = null!;

    /// <summary>A <see cref="CharacterUpgradeModifierDisplay"/>.</summary>
    [Authored]
    private Template _modifierDisplayTemplate = null!;

    /// <summary>
    /// False keeps Initialize from creating stat lines, which suits a host dialog that makes its
    /// own.
    /// </summary>
    [Authored(Optional = true)]
    private bool _spawnStatsDisplay = true;

    private IUpgradeableCurrency _character = null!;
    /// <summary>
    /// False until ShowCosts has compared both requirements with the player's holdings.
    /// </summary>
    private bool _canAfford;

    public override Button? PositiveButton => _confirmUpgradeButton;

    public void Initialize(IUpgradeableCurrency character)
    {
        base.Initialize();
        _character = character;
        SetTheme(character.RarityLooks().Colors);
        ShowPortrait(character.GetVisuals()!, character);
        ModifierCategoryVisualData look = UpgradeFacts.ModifierLook(character);
        _bizStickerDisplay.Sprite = modifierIconDisplay.Sprite = look.ModifierIconLarge;
        modifierNameDisplay.Text = Translator.Phrase(look.ModifierName ?? "");
        _levelDisplay.Text = character.currentLevel.ToStringFromZeroIndexed();

        _confirmUpgradeButton.Object.SetActive(!character.isMaxLevel);
        _maxLevelButton.Object.SetActive(character.isMaxLevel);
        _costsDisplay.SetActive(!character.isMaxLevel);
        // The last level has no next one to measure against, so the bar goes to its maximum and
        // the count below drops the number needed.
        _levelProgressDisplay.Value = character.isMaxLevel ? _levelProgressDisplay.Max : character.levelProgress;
        _cardCountDisplay.Text = character.isMaxLevel ? $"{character.Get()}" : character.CountText();
        if (!character.isMaxLevel) ShowCosts();
        _lastWordDisplay.ShowLastWord(character, DependencyContainer);
        if (_spawnStatsDisplay) SpawnStats();
    }

    /// <summary>Raises the card, or offers what is missing for that.</summary>
    public void OnUpgrade()
    {
        // Once the dialog is closed, a further click neither upgrades again nor opens a second
        // purchase dialog.
        if (IsClosed) return;
        if (_canAfford) _character.Upgrade(DependencyContainer.Resolve<IContent>(), DependencyContainer.Resolve<ISharedContent>(), 0);
        else _screenManager.ShowModal<BuyMissingCharacterItemsModal>(forceToTopOfQueue: false)?.Initialize(_character);
        Close();
    }

    /// <summary>
    /// Only a figure that falls short gets the colour tag. With 3 of 10 cards the 3 is coloured and
    /// the "/10" stays plain; for currency it is the price that is coloured, not the holding.
    /// </summary>
    private static string Figure(double amount, bool isEnough) => isEnough ? $"{amount}" : $"<#FC2B2B>{amount}</color>";

    private void ShowCosts()
    {
        // The order of the requirements matters: the first is read as cards, the second as soft
        // currency, and later ones are ignored. With fewer than two the pattern fails and no price
        // is written.
        if (UpgradeFacts.Requirements(_character) is not [var cards, var soft, ..])
        {
            Debug.LogError($"A level of {_character.upgradeableId} must ask for cards and for soft currency");
            return;
        }
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        double heldCards = currencies.GetCurrencyAmount(cards.requirementId);
        // Holding exactly the amount is enough, so 10 of 10 cards passes. Both must pass before
        // the button, animation and badge show the card as upgradeable.
        bool hasCards = heldCards >= cards.requiredAmount, hasCurrency = currencies.GetCurrencyAmount(soft.requirementId) >= soft.requiredAmount;
        _canAfford = hasCards && hasCurrency;
        _confirmUpgradeButton.Get<LevelUpButton>()!.Show(_canAfford);
        _isUpgradeableAnimation.SetActive(_canAfford);
        _isUpgradeableBadge.SetActive(_canAfford);
        _cardCostDisplay.Text = $"{Figure(heldCards, hasCards)}/{cards.requiredAmount}";
        _currencyIconDisplay.Sprite = currencies.GetCurrency(soft.requirementId)?.GetVisuals()?.IconSmall;
        _currencyCostDisplay.Text = Figure(soft.requiredAmount, hasCurrency);
    }

    private void SpawnStats()
    {
        // The lines are for the level to come: a currentLevel of 4 asks for 5. At the last level
        // there is nothing to compare with, so the current one is shown alone.
        int level = _character.isMaxLevel ? _character.currentLevel : _character.currentLevel + 1;
        foreach (IModifierData modifier in UpgradeFacts.Modifiers(_character))
        {
            var line = _modifierDisplayTemplate.Create<CharacterUpgradeModifierDisplay>(_statDisplayParent);
            line.Initialize(_character, modifier, null, null);
            line.Refresh(level, onlyShowCurrentLevel: _character.isMaxLevel, hideEmptyModifiers: false);
        }
    }
}
