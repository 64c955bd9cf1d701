/*
 * Runs the closed face of a business: shows its price, lets the player buy it, and marks the row
 * for the town's arrows while it can be bought. GeneratorRow calls Initialize first and activates
 * this object only while the business isn't purchased, since OnEnabled uses what Initialize
 * resolved. Cash changes lead to RefreshBuyButton, and a tap to Buy. GeneratorRow itself listens
 * for the purchase and swaps this face for GeneratorRowPurchased.
 */
using System.Numerics;
using Core;
using Localization;
using Veltrane;
using Vuxo.Audio;

namespace UI;

/// <summary>A business that is still for sale.</summary>
public class GeneratorRowPrepurchased : Component
{
    [Authored]
    private Button _buyButton = null!;

    /// <summary>Shown while the player can pay.</summary>
    [Authored]
    private SceneObject _buyButtonAlert = null!;

    [Authored]
    private Color purchaseColorEnabled;

    [Authored]
    private Color purchaseColorDisabled;

    [Authored]
    private Label _buyAmountDisplay = null!;

    /// <summary>Heard at the first purchase ever; <see cref="_openBusinessSound"/> on later days.</summary>
    [Authored]
    private string _openNewBusinessSound = "";

    [Authored]
    private string _openBusinessSound = "";

    private IGenerator _generator = null!;
    /// <summary>
    /// Null for a business without a card; Buy then grants nothing.
    /// </summary>
    private IUpgradeableCurrency? _generatorCurrency;
    private ICurrency _purchaseCurrency = null!;
    private IActionManager _actionManager = null!;
    private ICurrencyManager _currencyManager = null!;
    private ActionItemManager _actionItemManager = null!;
    private ActionItem _actionItem = null!;

    public Button BuyButton => _buyButton;

    public void Initialize(
        IGenerator generator, ActionItemManager actionItemManager, ActionItem actionItem, DependencyContainer dependencyContainer)
    {
        (_generator, _actionItemManager, _actionItem) = (generator, actionItemManager, actionItem);
        _actionManager = dependencyContainer.Resolve<IActionManager>();
        _currencyManager = dependencyContainer.Resolve<ICurrencyManager>();
        _purchaseCurrency = dependencyContainer.Resolve<EntityStats>().GameCurrency!;
        _generatorCurrency = generator.GetCard(_currencyManager);
    }

    protected override void OnEnabled()
    {
        _buyButton.Clicked.Add(Buy);
        this.ListenWhileEnabled<CurrencyChangedEvent>(_actionManager, OnCashChanged, _purchaseCurrency);
        RefreshBuyButton();
    }

    protected override void OnDisabled()
    {
        _buyButton.Clicked.Remove(Buy);
    }

    /// <summary>
    /// The button's Interactable doubles as the memory of the last answer, so a refresh runs only
    /// when CanBuy flips. If the price of 100 is all that counts, going from 90 to 95 does nothing,
    /// and going on to 105 refreshes.
    /// </summary>
    private void OnCashChanged(CurrencyChangedEvent changed)
    {
        // Cash changes all the time; what it can buy doesn't.
        if (_generator.CanBuy() != _buyButton.Interactable) RefreshBuyButton();
    }

    private void RefreshBuyButton()
    {
        bool canBuy = _generator.CanBuy();
        _buyButton.Interactable = canBuy;
        _buyButtonAlert.SetActive(canBuy);
        ICurrencyVisualData? visuals = _purchaseCurrency.GetVisuals();
        string? sprite = canBuy ? visuals?.SpriteAsset : visuals?.DisabledSpriteAsset;
        Color color = canBuy ? purchaseColorEnabled : purchaseColorDisabled;
        _buyAmountDisplay.Text =
            $"<sprite=\"{sprite}\" index=0 color={color} >{Translator.AbbreviateNumberShort(_generator.generatorBalanceData.costToBuy)}";
        if (canBuy) _actionItemManager.AddActionItem(_actionItem);
        else _actionItemManager.RemoveActionItem(_actionItem);
    }

    private void Buy()
    {
        // Chosen before the purchase, because IsFirstOpening reads whether the card is obtained,
        // which the grant below is there to change. Without a card the comparison is null ==
        // false, which isn't true, so the new-business sound plays.
        Sounds.PlaySound(_generatorCurrency?.IsFirstOpening() == false ? _openBusinessSound : _openNewBusinessSound);
        _generator.Buy();
        // The card is the player's from now on, though there is nothing yet to raise its level with.
        if (_generatorCurrency is not null)
        {
            _currencyManager.AddCurrencyAmount(
                _generatorCurrency.currencyData.id, 0, "generator_purchase", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        }
    }
}
