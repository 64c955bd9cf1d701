using Core;
using Localization;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Offers to let a business run by itself: who has to work there, and what it costs.</summary>
[Unfinished("what is missing can't be bought")]
public class AutomateMissingItemsModal : Modal
{
    [Authored]
    private AddressableImage _itemSpriteDisplay = null!;

    [Authored]
    private Label _requiredCostDisplay = null!;

    /// <summary>Shown when the player can pay.</summary>
    [Authored]
    private SceneObject _requirementCostUnlocked = null!;

    [Authored]
    private SceneObject _requirementCharacter = null!;

    [Authored]
    private Label _requiredItemDisplay = null!;

    /// <summary>Shown when the card is there and at its level.</summary>
    [Authored]
    private SceneObject _requirementCharacterUnlocked = null!;

    [Authored]
    private Button _upgradeButton = null!;

    [Authored]
    private Button _automateButton = null!;

    private IGenerator _generator = null!;
    private EntityStats _entityStats = null!;
    private ActionLayer _actionLayer = null!;

    public override Button? PositiveButton => _automateButton;

    /// <summary>Leads to the card that is missing a level.</summary>
    public Button UpgradeButton => _upgradeButton;

    public void Initialize(IGenerator generator)
    {
        _generator = generator;
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _automateButton.Clicked.Add(Automate);
        _actionLayer.OnSoftCurrencyEvent += OnCashChanged;

        UpgradeableCurrencyRequirement? required = generator.generatorBalanceData.upgradeableCurrencyAutomationRequirements is [{ } first, ..] ? first : null;
        IUpgradeableCurrency? card = required is null
            ? generator.GetCard(DependencyContainer.Resolve<ICurrencyManager>()) : _entityStats.GetUpgradeableCurrency(required.upgradeableCurrencyId);
        if (card?.GetVisuals() is { } visuals)
        {
            _itemSpriteDisplay.ShowSprite(visuals.IconLarge);
            _requiredItemDisplay.Text = Translator.PhraseVar("automation_character_level", visuals.CurrencyName, (required?.upgradeableCurrencyLevel ?? 0) + 1);
        }
        _requirementCharacter.SetActive(required is not null);
        _upgradeButton.Clicked.Add(() =>
        {
            Close();
            _screenManager.JumpToCharacterAnchor(card!.currencyData.id);
        });
        _upgradeButton.Object.SetActive(
            required is not null && card is { obtained: true } && !generator.CanAffordAutomationCards() && CharacterScreenIsOpen());
        Refresh();
    }

    protected override void OnDestroyed()
    {
        if (_actionLayer is not null) _actionLayer.OnSoftCurrencyEvent -= OnCashChanged;
    }

    private bool CharacterScreenIsOpen() => DependencyContainer.Resolve<IConditionManager>()
        .GetCondition(DependencyContainer.Resolve<ISharedContent>().SharedContentData.CharacterScreenUnlockConditionId) is { ConditionMet: true };

    private void OnCashChanged(CurrencyEvent changed) => Refresh();

    private void Refresh()
    {
        bool canPay = _generator.CanAffordAutomationCash();
        ICurrencyVisualData? cash = _entityStats.GameCurrency!.GetVisuals();
        _requiredCostDisplay.Text =
            $"<sprite=\"{(canPay ? cash?.SpriteAsset : cash?.DisabledSpriteAsset)}\" index=0>{Translator.AbbreviateNumberShortClean(_generator.costToAutomate)}";
        _requirementCostUnlocked.SetActive(canPay);
        _requirementCharacterUnlocked.SetActive(_generator.CanAffordAutomationCards());
        _automateButton.Interactable = _generator.CanAutomate();
    }

    private void Automate()
    {
        if (_generator.CanAutomate()) _generator.Automate();
        else Debug.LogError($"Clicked to automate {_generator.generatorData.id} but it can't be automated!");
        Close();
    }
}
