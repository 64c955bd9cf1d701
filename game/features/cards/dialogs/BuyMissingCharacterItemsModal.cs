using Core;
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Sells, for hard currency, what a person's next level still lacks, and raises the card at once.</summary>
public class BuyMissingCharacterItemsModal : ConfirmModal
{
    [Authored]
    private Picture _thumbnail = null!;

    [Authored]
    private Picture _thumbnailBackground = null!;

    [Authored]
    private Label _currentLevelDisplay = null!;

    [Authored]
    private Label _targetLevelDisplay = null!;

    /// <summary>The cards.</summary>
    [Authored]
    private MissingItemDisplay _missingItem0 = null!;

    /// <summary>The soft currency.</summary>
    [Authored]
    private MissingItemDisplay _missingItem1 = null!;

    [Authored]
    private Label _costDisplay = null!;

    private IUpgradeableCurrency _character = null!;
    private EntityStats _entityStats = null!;
    private ActionLayer? _actionLayer;
    private MissingItems? _missingItems;

    public void Initialize(IUpgradeableCurrency character)
    {
        base.Initialize();
        CloseAfter(PositiveButton, Buy);
        _character = character;
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _thumbnail.Sprite = character.GetVisuals()?.IconReward;
        _thumbnailBackground.Color = character.RarityLooks().Colors.upgradeBackgroundColor;
        Refresh();
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _actionLayer.OnCurrencyEvent += OnCurrencyEvent;
    }

    protected override void OnDestroyed() => StopListening();

    private void Buy()
    {
        // What was on offer is bought: the cards that arrive on the way change nothing about the price.
        StopListening();
        _missingItems?.BuyAndUpgrade();
    }

    private void StopListening() => _actionLayer?.OnCurrencyEvent -= OnCurrencyEvent;

    private void OnCurrencyEvent(CurrencyEvent changed)
    {
        string id = changed.currency.currencyData.id;
        if (id == _character.upgradeableId || id == _entityStats.SoftCurrencyId) Refresh();
    }

    private void Refresh()
    {
        if (UpgradeFacts.Requirements(_character) is not [_, ..] requirements)
        {
            Debug.LogError("This character has no upgrade requirements");
            return;
        }
        _missingItems = new MissingItems(_character, requirements, DependencyContainer);
        if (_missingItems.IsNothing) return;
        _currentLevelDisplay.Text = $"{_character.currentLevel + 1}";
        _targetLevelDisplay.Text = $"{_character.currentLevel + 2}";
        _missingItem0.Show(_missingItems.Cards, cards => $"{SpriteTag.Of("Icon_Cards")}x{cards.Count}");
        _missingItem1.Show(_missingItems.Currency, soft => $"{SpriteTag.Of(soft.Currency.GetVisuals()?.SpriteAsset)}x{soft.Count}");
        _costDisplay.Text = SpriteTag.Of(_entityStats.HardCurrency!.GetVisuals()?.SpriteAsset) + _missingItems.TotalCost;
    }
}
