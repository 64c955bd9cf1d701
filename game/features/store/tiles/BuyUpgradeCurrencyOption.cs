/*
 * Fills the tile from one option: name and picture come from the purchase tier the option points
 * to, amount and price from the option itself, and colours from the currency's rarity. A tap hands
 * the option back to the store. Initialize has to come before CheckAffordability, which reads the
 * option and the stats stored there.
 */
using Core;
using Features.Cards;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>The tile of a pack of the currency that upgrades cost, in the colours of that currency's rarity.</summary>
public class BuyUpgradeCurrencyOption : Component
{
    [Authored]
    private Picture _background = null!;

    [Authored]
    private Picture _title = null!;

    [Authored]
    private Picture _lightning = null!;

    [Authored(Optional = true)]
    private Picture? _border;

    [Authored]
    private Picture _optionIconDisplay = null!;

    [Authored]
    private Label _optionNameDisplay = null!;

    [Authored]
    private Label _optionAmountDisplay = null!;

    [Authored]
    private Label _optionCostDisplay = null!;

    /// <summary>Shown while the player can afford it.</summary>
    [Authored]
    private SceneObject _alertIcon = null!;

    [Authored]
    private Button _button = null!;

    private UpgradeCurrencyOption _currencyOption;
    private EntityStats _entityStats = null!;

    public Button Button => _button;

    /// <summary>
    /// Meant to be called once for each tile: the click handler is added without clearing earlier
    /// ones, so a second call would make one tap open the purchase twice.
    /// </summary>
    public void Initialize(UpgradeCurrencyOption option, DependencyContainer dependencies)
    {
        _currencyOption = option;
        _entityStats = dependencies.Resolve<EntityStats>();
        ICurrency currency = _entityStats.GetCurrency(option.RewardCurrency)!;
        // The option names its tier directly, unlike PackStoreItem, which looks the tier up by
        // amount. The currency must have visuals with that tier, or this throws.
        PurchaseTier tier = currency.GetVisuals()!.PurchaseTiers[option.PurchaseTier];
        _optionNameDisplay.Text = Translator.Phrase(tier.displayName ?? "");
        _optionIconDisplay.Sprite = tier.thumbnail;
        _optionAmountDisplay.Text = $"x{option.Amount}";
        _optionCostDisplay.Text = StoreText.HardPrice(option.Cost);

        RarityColours colors = currency.RarityLooks().Colors;
        colors.ChangeUpgradeBackground(_background, RarityCustomType.Sprite);
        colors.ChangeUpgradeTitleBackground(_title, RarityCustomType.Sprite);
        colors.ChangeBorder(_border, RarityCustomType.Color);
        _lightning.Color = colors.lightningColor;

        _button.Clicked.Add(() => dependencies.Resolve<Store>().OpenBuyUpgradeCurrency(option));
        // Affordability depends on the hard currency alone, so changes of other currencies are
        // filtered out.
        this.Listen<CurrencyChangedEvent>(dependencies.Resolve<IActionManager>(), _ => CheckAffordability(), _entityStats.HardCurrency);
        CheckAffordability();
    }

    /// <summary>
    /// The exact price is enough: at a cost of 50 the alert shows with 50 held and hides with 49.
    /// </summary>
    public void CheckAffordability() => _alertIcon.SetActive(_entityStats.HardCurrencyAmount >= _currencyOption.Cost);
}
