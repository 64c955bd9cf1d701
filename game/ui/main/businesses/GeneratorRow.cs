using System.Numerics;
using Core;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>
/// One business of the town: for sale at first, then at work. It only shows the model and passes taps on to it.
/// </summary>
public class GeneratorRow : Component
{
    [Authored(Optional = true)]
    private int _order;

    /// <summary>Where the eye goes: off the screen, the business counts as out of view.</summary>
    [Authored]
    private Anchor _anchor = null!;

    /// <summary>The anchor's height in the row follows what waits there: the till of an open shop, the button of a closed one.</summary>
    [Authored]
    private float _anchorYOpen;

    [Authored]
    private float _anchorYClosed;

    [Authored]
    private Anchor _anchorTop = null!;

    [Authored]
    private Anchor _anchorBottom = null!;

    [Authored]
    private GeneratorAnimations _animations = null!;

    [Authored]
    private Picture _shutters = null!;

    [Authored]
    private Picture _generatorIcon = null!;

    [Authored]
    private Label _nameDisplay = null!;

    [Authored]
    private Label _levelDisplay = null!;

    [Authored]
    private GeneratorRowPrepurchased _prepurchaseDisplay = null!;

    [Authored]
    private GeneratorRowPurchased _postpurchaseDisplay = null!;

    /// <summary>Where the walking helper stands in the room.</summary>
    [Authored]
    private LayoutRect _automatedIndicatorPosition = null!;

    [Authored(Optional = true)]
    private bool _automatedIndicatorFlip;

    private DependencyContainer _dependencyContainer = null!;
    private IActionManager _actionManager = null!;
    private ICurrencyManager _currencyManager = null!;
    private ScreenManager _screenManager = null!;
    private MainScreen _mainScreen = null!;
    private IGenerator _generator = null!;
    private IUpgradeableCurrency? _generatorCurrency;
    private ActionItemManager _actionItemManager = null!;
    private ActionItem _actionItem = null!;
    private bool _isFirstOpening;

    public int Order => _order;

    public IGenerator Generator => _generator;

    public string GeneratorId => _generator.generatorData.id;

    public Button BuyButton => _prepurchaseDisplay.BuyButton;

    public Button CollectButton => _postpurchaseDisplay.CollectButton;

    /// <summary>Buys customers.</summary>
    public Button UpgradeButton => _postpurchaseDisplay.UpgradeButton;

    /// <summary>How many customers that button would bring now.</summary>
    public int OfferedCustomers => _postpurchaseDisplay.OfferedCustomers;

    public Button AutomateButton => _postpurchaseDisplay.AutomateButton;

    public Vector3 AutomatedIndicatorPosition => _automatedIndicatorPosition.LocalPosition;

    public bool AutomatedIndicatorFlip => _automatedIndicatorFlip;

    /// <summary>Called once, before the row is first enabled.</summary>
    public void Initialize(DependencyContainer dependencyContainer, MainScreen mainScreen, IGenerator generator)
    {
        (_dependencyContainer, _mainScreen, _generator) = (dependencyContainer, mainScreen, generator);
        _animations.Initialize(dependencyContainer);
        _actionManager = dependencyContainer.Resolve<IActionManager>();
        _currencyManager = dependencyContainer.Resolve<ICurrencyManager>();
        _screenManager = dependencyContainer.Resolve<ScreenManager>();
        _generatorCurrency = generator.GetCard(_currencyManager);
        _isFirstOpening = _generatorCurrency?.IsFirstOpening() == true;
    }

    /// <summary>Whether the player has to scroll to see the business, and which way.</summary>
    public bool IsOutOfView(out Anchor.State state)
    {
        state = _actionItemManager.StateOf(_actionItem);
        return state != Anchor.State.InView;
    }

    /// <summary>Lets the town's arrows lead here for more customers, too.</summary>
    public void CallForCustomers(bool calls) => _postpurchaseDisplay.CallForCustomers(calls);

    /// <summary>Lifts the row above what darkens the town.</summary>
    public void Highlight() => _animations.Highlight(Object);

    public void RemoveHighlight() => _animations.RemoveHighlight();

    public void PlayPermanentUpgradeAnimation(Sprite? modifierIcon, double modifierAmount, double previousModifierAmount) =>
        _animations.PlayPermanentUpgradeAnimation(modifierIcon, modifierAmount, previousModifierAmount, cleanRound: true);

    /// <summary>Shows another payout than the one that is paid, such as the one before an upgrade.</summary>
    public void SetPayoutText(double payoutBeforeUpgrade) => _postpurchaseDisplay.SetPayoutText(payoutBeforeUpgrade);

    /// <summary>Shows the payout that is paid.</summary>
    public void RefreshPayout() => _postpurchaseDisplay.RefreshPayout();

    protected override void OnEnabled()
    {
        Subscribe();
        _shutters.Sprite = _generator.VisualData?.ClosedRoom;
        _generatorIcon.Sprite = _generator.VisualData?.IconMedium;
        _nameDisplay.Text = _generator.VisualData?.CurrencyName ?? "";
        _levelDisplay.Text = ((_generatorCurrency?.currentLevel ?? 0) + 1).ToString();
        Object.Name = "GeneratorPanel_" + GeneratorId;
        SetAnchors();
        SetState();
    }

    private void Subscribe()
    {
        this.ListenWhileEnabled<BuyGeneratorAction>(_actionManager, OnGeneratorBought, _generator);
        this.ListenWhileEnabled<CollectFromGeneratorAction>(_actionManager, _ => _animations.PlayPulse(), _generator);
        this.ListenWhileEnabled<GeneratorUnitTargetHitRewardsGrantedEvent>(_actionManager, OnTargetHit, _generator);
    }

    private void SetAnchors()
    {
        _actionItemManager = _mainScreen.ActionItemManager;
        _actionItem = new ActionItem(_anchor) { bottomAnchor = _anchorBottom };
        Anchor.NameRow(GeneratorId, _anchor, _anchorTop, _anchorBottom);
    }

    private void SetState()
    {
        _prepurchaseDisplay.Initialize(_generator, _actionItemManager, _actionItem, _dependencyContainer);
        _postpurchaseDisplay.Initialize(_generator, _actionItemManager, _actionItem, _dependencyContainer);
        ShowFace();
    }

    private void ShowFace()
    {
        bool isPurchased = _generator.generatorSavedData.isPurchased;
        _anchor.Rect.AnchoredPosition = _anchor.Rect.AnchoredPosition with { Y = isPurchased ? _anchorYOpen : _anchorYClosed };
        _prepurchaseDisplay.Object.SetActive(!isPurchased);
        _postpurchaseDisplay.Object.SetActive(isPurchased);
    }

    private void OnGeneratorBought(BuyGeneratorAction bought)
    {
        ShowFace();
        _animations.PlayBuildAnimation();
        if (!_isFirstOpening) return;
        _isFirstOpening = false;
        _screenManager.ShowModal<NewBusinessModal>(forceToTopOfQueue: false)?.Initialize(_generatorCurrency!);
    }

    private void OnTargetHit(GeneratorUnitTargetHitRewardsGrantedEvent hit) =>
        _animations.QueueBreakpointAnimation(hit.multiplierAmounts, hit.currencyRewardAmounts, hit.source);
}
