/*
 * Shows the two requirements for automating a generator, cards and cash, each as met or unmet.
 * Initialize draws once what stays the same, namely the required card and the way to it, then
 * subscribes to the soft currency event and calls Refresh. Each such event leads to Refresh again,
 * or closes the dialog if the generator is automated by then. One button automates and closes; the
 * other leads to the card's screen or to the store's coolers. OnDestroyed ends the subscription.
 */
using Core;
using Features.Cards;
using Localization;
using UI.Screens;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Offers to let a business run by itself: who has to work there, what it costs, and how to get what is missing.</summary>
public class AutomateMissingItemsModal : Modal
{
    private static readonly Color DisabledLabelColor = Color.Parse("#ABC1C7");

    [Authored]
    private AddressableImage _itemSpriteDisplay = null!;

    [Authored]
    private Picture _cardUpgradeArrow = null!;

    /// <summary>Of each pair, the locked one is shown while the requirement isn't met.</summary>
    [Authored]
    private SceneObject _requirementCostLocked = null!, _requirementCostUnlocked = null!;

    [Authored]
    private Label _requiredCostDisplayLocked = null!, _requiredCostDisplayUnlocked = null!;

    [Authored]
    private SceneObject _requirementCharacterLocked = null!, _requirementCharacterUnlocked = null!;

    [Authored]
    private Label _requiredItemIdDisplayLocked = null!, _requiredItemIdDisplayUnlocked = null!;

    [Authored]
    private Label _requiredLevelDisplayLocked = null!, _requiredLevelDisplayUnlocked = null!;

    [Authored]
    private SceneObject _lockedCharacterActionButton = null!, _lockedCharacterLockIcon = null!;

    /// <summary>Tells how to get the card, or its level.</summary>
    [Authored]
    private Label _lockedCharacterHint = null!;

    [Authored]
    private Button _upgradeButton = null!, _automateButton = null!;

    [Authored]
    private Label _upgradeButtonDisplay = null!, _automateButtonLabel = null!;

    private IGenerator _generator = null!;
    private EntityStats _entityStats = null!;
    private ActionLayer? _actionLayer;
    /// <summary>
    /// Stays null when the balance data names no requirement or the currency isn't found; the
    /// methods below have to allow for that.
    /// </summary>
    private IUpgradeableCurrency? _cardRequired;
    private Color _labelColor;
    /// <summary>
    /// The answers drawn last. Null at first, so the first Refresh draws in any case.
    /// </summary>
    private (bool Cards, bool Cash)? _shown;

    public override Button? PositiveButton => _automateButton;

    /// <summary>Leads to where the missing card, or its level, can be had.</summary>
    public Button UpgradeButton => _upgradeButton;

    public void Initialize(IGenerator generator)
    {
        base.Initialize();
        _generator = generator;
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        // Without a card the dialog gives up before it subscribes or adds a click handler.
        if (generator.GetCard(DependencyContainer.Resolve<ICurrencyManager>()) is not { } businessCard)
        {
            Debug.LogException(new NullReferenceException($"Could not find currency with id ({generator.generatorData.associatedUpgradeableCurrencyIds.FirstOrDefault()})"));
            Close();
            return;
        }
        ShowRequiredCard();
        // The required card may be another than the business's own, which only stands in when none
        // is required.
        _itemSpriteDisplay.ShowSprite((_cardRequired ?? businessCard).GetVisuals()!.IconLarge);
        _automateButtonLabel.Text = Translator.Phrase("generic_automate_label");
        // Has to be read before the first Refresh, which may turn the label to the disabled
        // colour.
        _labelColor = _automateButtonLabel.Color;
        _automateButton.Clicked.Add(Automate);
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _actionLayer.OnSoftCurrencyEvent += OnCashChanged;
        Refresh();
    }

    /// <summary>
    /// _actionLayer is null if Initialize gave up early or never ran; then there is nothing to take
    /// back.
    /// </summary>
    protected override void OnDestroyed() => _actionLayer?.OnSoftCurrencyEvent -= OnCashChanged;

    private void ShowRequiredCard()
    {
        IGeneratorBalanceData balance = _generator.generatorBalanceData;
        // A missing list and an empty one both end here. Of several requirements only the first is
        // shown, and the surplus is logged as an error in the data.
        if (balance.upgradeableCurrencyAutomationRequirements is not [var required, ..] all) return;
        if (all.Length > 1) Debug.LogError($"Data Error! Generator {_generator.generatorData.id} at {balance.id} has {all.Length} requirements!");
        _cardRequired = _entityStats.GetUpgradeableCurrency(required.upgradeableCurrencyId);
        // Then ShowWayToCard isn't reached either, and the upgrade button gets no handler.
        if (_cardRequired is null) return;
        string name = _cardRequired.GetVisuals()!.CurrencyName;
        _requiredItemIdDisplayLocked.Text = _requiredItemIdDisplayUnlocked.Text = name;
        _requiredLevelDisplayLocked.Text = _requiredLevelDisplayUnlocked.Text = required.upgradeableCurrencyLevel.ToStringFromZeroIndexed();
        ShowWayToCard(_cardRequired, name);
    }

    /// <summary>
    /// Called once per dialog, since each call adds another handler to the upgrade button.
    /// </summary>
    private void ShowWayToCard(IUpgradeableCurrency card, string name)
    {
        // A card that is neither obtained nor in the coolers gets the lock icon in place of the
        // action button.
        bool isInCoolers = UpgradeFacts.IsInCoolers(card, DependencyContainer), hasWay = card.obtained || isInCoolers;
        _lockedCharacterActionButton.SetActive(hasWay);
        _lockedCharacterLockIcon.SetActive(!hasWay);
        // With the card obtained, holding 12 when 10 are needed gives the "rise" hint; holding 8
        // gives "level" if the coolers have it and "level_goals" if not. A card not yet obtained
        // gets "crates" or "goals" by the same question.
        _lockedCharacterHint.Text = Translator.PhraseVar(
            card.obtained && card.Get() >= card.CardsNeeded() ? "automation_hint_rise"
            : card.obtained ? isInCoolers ? "automation_hint_level" : "automation_hint_level_goals"
            : isInCoolers ? "automation_hint_crates" : "automation_hint_goals", name);
        _upgradeButtonDisplay.Text = Translator.Phrase(card.obtained ? "generic_upgradebutton_txt" : "generic_buycratesbutton_txt");
        _upgradeButton.Clicked.Add(card.obtained ? GoToCard : GoToCoolers);
        // Only an obtained card's button leads to a character or renovation anchor, so only that
        // one depends on the screen being unlocked.
        if (card.obtained) _upgradeButton.Object.SetActive(CharacterScreenIsOpen());
    }

    /// <summary>
    /// A condition that can't be found counts as not met.
    /// </summary>
    private bool CharacterScreenIsOpen() => DependencyContainer.Resolve<IConditionManager>()
        .GetCondition(DependencyContainer.Resolve<ISharedContent>().SharedContentData.CharacterScreenUnlockConditionId) is { ConditionMet: true };

    private void GoToCard()
    {
        Close();
        ICurrencyData card = _cardRequired!.currencyData;
        // For a card of any other type the dialog just closes.
        if (card.CurrencyType == CurrencyType.CardCharacter) _screenManager.JumpToCharacterAnchor(card.id);
        else if (card.CurrencyType == CurrencyType.CardBusiness) _screenManager.JumpToRenovationAnchor(card.id);
    }

    private void GoToCoolers()
    {
        _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.Coolers);
        Close();
    }

    private void OnCashChanged(CurrencyEvent changed)
    {
        // Asked for twice while another dialog was up, the second one has nothing left to offer.
        if (_generator.IsAutomated()) Close();
        else Refresh();
    }

    private void Refresh()
    {
        bool cards = _generator.CanAffordAutomationCards(), cash = _generator.CanAffordAutomationCash();
        // Set ahead of the early return, because CanAutomate is an answer of its own and may
        // change while the two above stay the same.
        _automateButton.Interactable = _generator.CanAutomate();
        // Cash changes all the time; what it is enough for doesn't.
        if (_shown == (cards, cash)) return;
        _shown = (cards, cash);
        _requirementCostLocked.SetActive(!cash);
        _requirementCostUnlocked.SetActive(cash);
        _requirementCharacterLocked.SetActive(!cards);
        // When no card is required and the cards count as met, neither of the two character
        // displays is seen.
        _requirementCharacterUnlocked.SetActive(cards && _cardRequired is not null);
        _cardUpgradeArrow.Enabled = !cards;
        ICurrencyVisualData? coins = _entityStats.GameCurrency!.GetVisuals();
        string cost = Translator.AbbreviateNumberShortClean(_generator.costToAutomate);
        _requiredCostDisplayLocked.Text = SpriteTag.Of(coins?.DisabledSpriteAsset) + cost;
        _requiredCostDisplayUnlocked.Text = SpriteTag.Of(coins?.SpriteAsset) + cost;
        // The label keeps its normal colour only when both requirements are met; one of them alone
        // still greys it.
        _automateButtonLabel.Color = cards && cash ? _labelColor : DisabledLabelColor;
    }

    private void Automate()
    {
        // Asked again at the click, as things may have changed since the last Refresh. The dialog
        // closes either way.
        if (_generator.CanAutomate()) _generator.Automate();
        else Debug.LogError($"Clicked to automate {_generator.generatorData.id} but it can't be automated!");
        Close();
    }
}
