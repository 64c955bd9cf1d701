/*
 * Shows a business's customers against its targets and sells more of them. UpdateButtonState is
 * the path for a redraw: it asks GetProgressionAmount how many can be bought, then hands the
 * result to ShowOffer for the button and to RefreshProgress for the sliders and the crowd.
 * Enabling, a purchase and a change of the buying mode call it directly, while cash changes go
 * through the optimizer, which OnFrame calls each frame. A tap runs BuyCustomers, and
 * IncrementGeneratorUnitAction leads back to the redraw. Initialize has to run first.
 */
using Core;
using Localization;
using Veltrane;
using Vuxo.Audio;

namespace UI;

/// <summary>How many customers a business has, how far the next target is, and the button that buys more of them.</summary>
public class GeneratorRowUnitsDisplay : Component
{
    private const string AffordableColor = "#FFFFFF", DearColor = "#DF704594";

    /// <summary>With the last target reached, MAX goes on to offer the whole purse. Nobody who taps quickly can have read that.</summary>
    private const float RestAfterLastTarget = 1;

    private static readonly int ShineParameter = Animator.Id("Shine");

    [Authored]
    private Button _upgradeButton = null!;

    [Authored]
    private Animator _upgradeButtonAnimator = null!;

    /// <summary>From the last target to the next one.</summary>
    [Authored]
    private Slider _breakpointSlider = null!;

    /// <summary>Where the first one will stand after the purchase that the button offers.</summary>
    [Authored]
    private Slider _customerPreviewSlider = null!;

    /// <summary>Shown when no target is left.</summary>
    [Authored]
    private SceneObject _maxBreakpointDisplay = null!;

    [Authored]
    private Label _customerDisplay = null!;

    [Authored]
    private ShopCrowd _crowd = null!;

    [Authored]
    private Label _targetDisplay = null!;

    [Authored]
    private Label _payoutDisplay = null!;

    [Authored]
    private Label _upgradeCostDisplay = null!;

    [Authored]
    private Label _upgradeAmountDisplay = null!;

    [Authored]
    private string _buyCustomersSound = "";

    private IGenerator _generator = null!;
    private IEconomy _economy = null!;
    private IActionManager _actionManager = null!;

    /// <summary>The cash, which pays for customers.</summary>
    private ICurrency _softCurrency = null!;

    private GeneratorUpgradeButtonOptimizer _upgradeButtonOptimizer = null!;
    private Action _updateButtonState = null!;
    /// <summary>
    /// The offer on the button now; null before the first one, so that the first is always written.
    /// </summary>
    private Offer? _shownOffer;
    /// <summary>
    /// No business has -1 customers, so the first RefreshProgress writes the labels even for 0.
    /// </summary>
    private int _shownUnits = -1;

    public Button UpgradeButton => _upgradeButton;

    public int OfferedCustomers => GetProgressionAmount();

    /// <summary>
    /// The last target reached and the one after it, in customers. RefreshProgress and
    /// OnCustomersBought take two equal values to mean that no target is left.
    /// </summary>
    private (int Previous, int Next) Targets
    {
        get
        {
            int hit = _generator.generatorSavedData.generatorUnitTargetHit;
            IGeneratorUnitTargetSequence targets = _generator.generatorUnitTargetSequence;
            return (targets.GetGeneratorUnitTargetProgression(hit - 1), targets.GetGeneratorUnitTargetProgression(hit));
        }
    }

    /// <summary>Called before it is enabled.</summary>
    public void Initialize(IGenerator generator, DependencyContainer dependencyContainer)
    {
        _generator = generator;
        _actionManager = dependencyContainer.Resolve<IActionManager>();
        _economy = dependencyContainer.Resolve<IEconomy>();
        _softCurrency = dependencyContainer.Resolve<EntityStats>().GameCurrency!;
        _upgradeButtonOptimizer = new GeneratorUpgradeButtonOptimizer();
        // Kept as one delegate, so that frequent cash changes don't create a new one each time.
        _updateButtonState = UpdateButtonState;
    }

    protected override void OnEnabled()
    {
        UpdateButtonState();
        _upgradeButton.Clicked.Add(BuyCustomers);
        this.ListenWhileEnabled<CurrencyChangedEvent>(_actionManager,
            _ => _upgradeButtonOptimizer.OnCurrencyChanged(_updateButtonState), _softCurrency);
        this.ListenWhileEnabled<IncrementGeneratorUnitAction>(_actionManager, OnCustomersBought, _generator);
        this.ListenWhileEnabled<GeneratorUnitIncrementModeChangedEvent>(_actionManager, _ => UpdateButtonState());
    }

    protected override void OnDisabled()
    {
        _upgradeButton.Clicked.Remove(BuyCustomers);
    }

    protected override void OnFrame() => _upgradeButtonOptimizer.InvokeUpdateButtonQueue();

    private void OnCustomersBought(IncrementGeneratorUnitAction bought)
    {
        bool hitTarget = bought.finalUnitTargetIndex > bought.startingUnitTargetIndex;
        // Targets is read after the purchase, so it holds the new pair; equal values mean that the
        // target just hit was the last.
        if (GameSettings.UpgradeMax && hitTarget && Targets is var (previous, next) && previous == next) _upgradeButton.Rest(RestAfterLastTarget);
        UpdateButtonState();
    }

    /// <summary>How many customers the button offers: none when the player can't pay for one.</summary>
    private int GetProgressionAmount()
    {
        if (!GameSettings.UpgradeMax) return _generator.CanIncrementGeneratorUnit(1) ? 1 : 0;
        // Buying up to the next target goes first; when that gives 0, the largest affordable
        // number is offered instead, which may itself be 0.
        int toNextTarget = _generator.generatorSavedData.isPurchased
            ? _economy.GetAffordableUnitsToNextTarget(_generator, applyModifiers: true, excludedModifiers: null, debug: false) : 0;
        return toNextTarget > 0 ? toNextTarget
            : _economy.GetMaxAffordableUnits(_generator, applyModifiers: true, maxCap: -1, excludedModifiers: null, debug: false);
    }

    private void UpdateButtonState()
    {
        // This method is also handed to the optimizer as a callback, so the component's existence
        // is checked before anything else is read.
        if (!this.Exists() || !_generator.generatorSavedData.isPurchased || _generator.generatorStateType == GeneratorStateType.WaitToBuy) return;
        int amount = GetProgressionAmount();
        bool canBuy = amount > 0 && _generator.CanIncrementGeneratorUnit(amount);
        _upgradeButton.Interactable = canBuy;
        // At least one customer is priced, so a button the player can't afford shows the cost of
        // one and +1 rather than 0.
        ShowOffer(new Offer(amount, canBuy, _economy.GetIncrementGeneratorUnitCost(Math.Max(amount, 1), _generator, true, null)));
        RefreshProgress(amount);
        // Reads the slider that RefreshProgress has just set, so it has to come after it. With no
        // target left the slider stands at 1 and the button doesn't shine.
        _upgradeButtonAnimator.SetBool(ShineParameter, canBuy && _breakpointSlider.Value < 1);
    }

    private void ShowOffer(Offer offer)
    {
        // The cash changes much more often than what it buys.
        if (offer == _shownOffer) return;
        _shownOffer = offer;
        ICurrencyVisualData? visuals = _softCurrency.GetVisuals();
        string? sprite = offer.CanBuy ? visuals?.SpriteAsset : visuals?.DisabledSpriteAsset;
        string color = offer.CanBuy ? AffordableColor : DearColor;
        _upgradeCostDisplay.Text = $"<sprite=\"{sprite}\" index=0 color={color}>{Translator.AbbreviateNumberShort(offer.Cost)}";
        _upgradeAmountDisplay.Text = $"+{Math.Max(offer.Amount, 1)}<sprite=\"Icon_Worker\" index=0 tint=1>";
    }

    private void RefreshProgress(int offered)
    {
        int units = _generator.generatorSavedData.generatorUnit;
        (int previous, int next) = Targets;
        bool isMax = next == previous;
        if (units != _shownUnits)
        {
            _shownUnits = units;
            _customerDisplay.Text = units.ToString();
            _crowd.Show(units);
            _targetDisplay.Text = isMax ? "" : next.ToString();
        }
        if (isMax && !_maxBreakpointDisplay.Active) _maxBreakpointDisplay.SetActive(true);
        // The isMax case keeps the division from running with next - previous at 0. From target 25
        // to 50 with 30 customers the bar stands at 5 / 25 = 0.2; an offer of 10 puts the preview
        // at 15 / 25 = 0.6, and an offer of 30 is cut from 1.4 to 1.
        _breakpointSlider.Value = isMax ? 1 : (float)(units - previous) / (next - previous);
        _customerPreviewSlider.Value = isMax ? 1 : Math.Min((float)(offered + units - previous) / (next - previous), 1);
    }

    private void BuyCustomers()
    {
        // Counted anew at the tap, since the cash may have changed after the button was drawn.
        int amount = GetProgressionAmount();
        if (amount <= 0) return;
        _generator.IncrementGeneratorUnit(amount);
        _payoutDisplay.Text = _generator.PayoutText();
        Sounds.PlaySound(_buyCustomersSound);
    }

    private readonly record struct Offer(int Amount, bool CanBuy, double Cost);
}
