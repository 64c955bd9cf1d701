/*
 * Drives the open face of a business: the progress bar, the payout, the people in the room, and
 * the buttons to collect and to automate. Initialize must come before enabling, since it resolves
 * the card, the currencies and the condition that OnEnabled draws from and listens to. From then
 * on OnFrame polls the progress, while events lead to the Refresh methods, which read the model
 * anew. The collect and automate refreshes end in RefreshActionItem, which weighs the reasons for
 * the arrows to lead here. Customers are left to GeneratorRowUnitsDisplay, which Initialize sets
 * up too.
 */
using System.Numerics;
using Core;
using Localization;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;
using Vuxo.Utils;

namespace UI;

/// <summary>A business at work: its room and people, what it earns, and what there is to tap.</summary>
public class GeneratorRowPurchased : Component
{
    /// <summary>Shorter cycles, in seconds, are no longer shown one by one.</summary>
    private const double ShortestShownCycle = 1;

    private static readonly int CanAutomateParameter = Animator.Id("CanAutomate");

    [Authored]
    private AddressableImage _generatorImage = null!;

    [Authored]
    private string _collectSoundKey = "";

    [Authored]
    private Button _collectButton = null!;

    [Authored]
    private Button _automateButton = null!;

    [Authored]
    private Animator _automateButtonAnimator = null!;

    [Authored]
    private GeneratorRowUnitsDisplay _upgradeDisplay = null!;

    [Authored]
    private Label _payoutDisplay = null!;

    [Authored]
    private Picture _progressSlider = null!;

    /// <summary>Takes the bar's place when the business is too fast for it.</summary>
    [Authored]
    private SceneObject _maxSpeedProgress = null!;

    /// <summary>One for each of the people who work here.</summary>
    [Authored]
    private AddressableImage[] _characterSlots = [];

    private IGenerator _generator = null!;
    private IUpgradeableCurrency? _generatorCurrency;
    private IUpgradeableCurrency? _automateCharacterCurrency;
    private ICurrency? _automateCurrency;
    private ICurrency?[] _generatorCharacterCurrencies = [];
    private ICondition? _automateCondition;
    private IActionManager _actionManager = null!;
    private ScreenManager _screenManager = null!;
    private ActionItemManager _actionItemManager = null!;
    /// <summary>
    /// The same item that GeneratorRowPrepurchased adds and removes; GeneratorRow makes it and
    /// shows only one of the two faces at a time.
    /// </summary>
    private ActionItem _actionItem = null!;
    private bool _callsForCustomers;

    public Button CollectButton => _collectButton;

    public Button AutomateButton => _automateButton;

    public Button UpgradeButton => _upgradeDisplay.UpgradeButton;

    public int OfferedCustomers => _upgradeDisplay.OfferedCustomers;

    public void Initialize(
        IGenerator generator, ActionItemManager actionItemManager, ActionItem actionItem, DependencyContainer dependencyContainer)
    {
        (_generator, _actionItemManager, _actionItem) = (generator, actionItemManager, actionItem);
        _actionManager = dependencyContainer.Resolve<IActionManager>();
        _screenManager = dependencyContainer.Resolve<ScreenManager>();
        var currencies = dependencyContainer.Resolve<ICurrencyManager>();
        IGeneratorBalanceData balance = generator.generatorBalanceData;
        _generatorCurrency = generator.GetCard(currencies);
        // Only the first requirement is followed; with an empty list this stays null and Subscribe
        // sets up no listener for it.
        _automateCharacterCurrency = balance.upgradeableCurrencyAutomationRequirements is [{ } first, ..]
            ? currencies.GetCurrency<IUpgradeableCurrency>(first.upgradeableCurrencyId) : null;
        _automateCurrency = currencies.GetCurrency(balance.automateCurrencyId, silentFailure: true);
        // Keeps the order of generator.characters, so that index i is also the slot in
        // RefreshCharacters. Every character must name at least one card, or the [0] throws.
        _generatorCharacterCurrencies =
            Array.ConvertAll(generator.characters, character => currencies.GetCurrency(character.characterData.associatedUpgradeableCurrencyIds[0]));
        _automateCondition = dependencyContainer.Resolve<IConditionManager>()
            .GetCondition(dependencyContainer.Resolve<ISharedContent>().SharedContentData.AutomateUnlockConditionId);
        _upgradeDisplay.Initialize(generator, dependencyContainer);
    }

    /// <summary>Shows a payout until the real one changes or <see cref="RefreshPayout"/> is called.</summary>
    public void SetPayoutText(double payout) => _payoutDisplay.Text = "$" + Translator.AbbreviateNumberShort(payout);

    public void CallForCustomers(bool calls)
    {
        if (calls == _callsForCustomers) return;
        _callsForCustomers = calls;
        RefreshActionItem();
    }

    public void RefreshPayout() => _payoutDisplay.Text = _generator.PayoutText();

    protected override void OnEnabled()
    {
        if (_generator.VisualData is { } visuals) _generatorImage.ShowSprite(visuals.RoomDisplay(_generatorCurrency?.currentLevel ?? 0));
        RefreshCharacters();
        RefreshCollectButton();
        RefreshAutomateButton();
        Subscribe();
        _collectButton.Clicked.Add(Collect);
        _automateButton.Clicked.Add(OpenAutomation);
        RefreshPayout();
    }

    protected override void OnDisabled()
    {
        // Clicked has no tie to the enabled state here; left in, Collect would be added again at
        // the next enabling and one tap could run it twice.
        _collectButton.Clicked.Remove(Collect);
        _automateButton.Clicked.Remove(OpenAutomation);
    }

    protected override void OnFrame()
    {
        if (_generator.generatorStateType == GeneratorStateType.WaitToBuy)
        {
            _progressSlider.FillAmount = 0;
            return;
        }
        if (_maxSpeedProgress.Active) return;
        // The speed is the length of a cycle in seconds, as PayoutText multiplies the payout per
        // second by it, so a smaller number is faster. At 0.5 the bar gives way to the fast
        // display; at exactly 1 it still moves. A business collected by hand keeps its bar at
        // whatever speed.
        if (_generator.generatorStateType == GeneratorStateType.AutoCollect && _generator.speed < ShortestShownCycle)
        {
            _progressSlider.FillAmount = 1;
            _maxSpeedProgress.SetActive(true);
            return;
        }
        _progressSlider.FillAmount = _generator.generatorState?.progress ?? 0;
    }

    private void Subscribe()
    {
        this.ListenWhileEnabled<CollectFromGeneratorAction>(_actionManager, _ => RefreshCollectButton(), _generator);
        this.ListenWhileEnabled<GeneratorStateChangedEvent>(_actionManager, OnStateChanged, _generator);
        if (_automateCurrency is not null) this.ListenWhileEnabled<CurrencyChangedEvent>(_actionManager, OnCashChanged, _automateCurrency);
        this.ListenWhileEnabled<ConditionMetEvent>(_actionManager, _ => RefreshAutomateButton(), _automateCondition);
        this.ListenWhileEnabled<GeneratorPayoutChangedEvent>(_actionManager, _ => RefreshPayout(), _generator);
        if (_automateCharacterCurrency is not null)
            this.ListenWhileEnabled<UpgradeCurrencyAction>(_actionManager, _ => RefreshAutomateButton(), _automateCharacterCurrency);
        foreach (ICurrency? card in _generatorCharacterCurrencies)
        {
            if (card is not null) this.ListenWhileEnabled<CurrencyObtainedEvent>(_actionManager, _ => RefreshCharacters(), card);
        }
    }

    private void OnStateChanged(GeneratorStateChangedEvent changed)
    {
        // States other than these two leave the buttons as they are. Only AutoCollect touches the
        // automate button, which has nothing more to offer once the business runs by itself.
        if (changed.currentState is not (GeneratorStateType.AutoCollect or GeneratorStateType.WaitToCollect)) return;
        RefreshCollectButton();
        if (changed.currentState == GeneratorStateType.AutoCollect) RefreshAutomateButton();
    }

    /// <summary>
    /// The animator's flag serves as the last known answer, so RefreshAutomateButton must go on
    /// setting it; otherwise every change of the cash could refresh again.
    /// </summary>
    private void OnCashChanged(CurrencyChangedEvent changed)
    {
        // Cash changes all the time; whether it pays for help doesn't.
        if (_generator.CanAutomate() != _automateButtonAnimator.GetBool(CanAutomateParameter)) RefreshAutomateButton();
    }

    /// <summary>Whoever works here but hasn't come to town yet keeps a place free.</summary>
    private void RefreshCharacters()
    {
        for (int i = 0; i < _characterSlots.Length; i++)
        {
            // With two workers and three slots, slots 0 and 1 are switched on and slot 2 off.
            // Workers beyond the last slot aren't shown.
            bool isTaken = i < _generatorCharacterCurrencies.Length;
            _characterSlots[i].Object.SetActive(isTaken);
            // A slot whose card isn't obtained yet stays on but gets no picture;
            // CurrencyObtainedEvent brings this method back to fill it.
            if (isTaken && _generatorCharacterCurrencies[i] is { obtained: true } card && card.GetVisuals() is { } visuals)
                _characterSlots[i].ShowSprite(visuals.IconLarge);
        }
    }

    private void RefreshCollectButton()
    {
        _collectButton.Object.SetActive(!_generator.IsAutomated() && _generator.CanCollect());
        RefreshActionItem();
    }

    private void RefreshAutomateButton()
    {
        // All three must hold, and a missing condition counts as not met, so the button stays
        // hidden. CanAutomate has no say in that; it only goes to the animator below, which can
        // show the button either way.
        bool isOffered = !_generator.IsAutomated() && _automateCondition is { ConditionMet: true } && _generator.generatorBalanceData.canBeAutomated;
        _automateButton.Object.SetActive(isOffered);
        _automateButtonAnimator.SetBool(CanAutomateParameter, _generator.CanAutomate());
        RefreshActionItem();
    }

    private void RefreshActionItem()
    {
        // One reason is enough. All three are read anew, because the item may still be needed for
        // the automation or the customers when the till has been emptied.
        if (_generator.CanCollect() || _generator.CanAutomate() || _callsForCustomers) _actionItemManager.AddActionItem(_actionItem);
        else _actionItemManager.RemoveActionItem(_actionItem);
    }

    private void Collect()
    {
        Vector3 place = _collectButton.Node.Position;
        _generator.Collect(new Vector2(place.X, place.Y), SprayVisuals.Enabled, 1);
        Sounds.PlaySound(_collectSoundKey);
    }

    private void OpenAutomation()
    {
        // ShowModal may give null, and then there is nothing to set up.
        if (_screenManager.ShowModal<AutomateMissingItemsModal>(forceToTopOfQueue: false) is not { } modal) return;
        modal.Node.SetAsLastSibling();
        modal.Initialize(_generator);
    }
}
