/*
 * Shows one time skip option with its price, the number held and a button face for either using or
 * buying. Initialize stores the services, converts what exceeds the maximum, sets up the currency
 * display and then subscribes to currency changes. From then on each relevant change runs
 * ShowState, which redraws the tally, the faces and the alert. A tap goes to OnSelect, which lets
 * the store open the option for use or purchase. OnDestroyed ends the subscription.
 */
using Core;
using Localization;
using Services.StoreService;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The tile of a time skip: it is used when the player holds one, and bought otherwise.</summary>
public class TimeSkipStoreItem : Component
{
    private const string ConversionSource = "StoreScreen";

    [Authored]
    private Button _button = null!;

    [Authored]
    private Label _nameDisplay = null!;

    [Authored]
    private Picture _iconDisplay = null!;

    [Authored]
    private Label _costDisplay = null!;

    [Authored]
    private Label _currencyTallyDisplay = null!;

    /// <summary>Shown while the player can have it.</summary>
    [Authored]
    private SceneObject _alertIcon = null!;

    [Authored]
    private SceneObject _purchaseButton = null!;

    [Authored]
    private SceneObject _useButton = null!;

    [Authored]
    private CurrencyDisplay _timeSkipCurrencyDisplay = null!;

    [Authored]
    private Curve pulseCurve = null!;

    private Store _store = null!;
    private EntityStats _entityStats = null!;
    /// <summary>
    /// Also tells whether Initialize has run: OnFrame and OnDestroyed test it for null.
    /// </summary>
    private ActionLayer? _actionLayer;
    private SkipTimeOption _skipTimeOption;
    private ICurrency _timeSkipCurrency = null!;
    /// <summary>
    /// Null means there is no limit: nothing is converted and the tally shows no maximum.
    /// </summary>
    private int? _timeSkipCurrencyMaximum;

    public Button Button => _button;

    /// <summary>What the player can hold of this option.</summary>
    public CurrencyDataAsset CurrencyType { get; private set; } = null!;

    /// <summary>
    /// A whole skip is needed, so anything below 1 counts as not held.
    /// </summary>
    private bool IsHeld => _timeSkipCurrency.Get() >= 1;

    public void Initialize(Sprite sprite, SkipTimeOption option, CurrencyDataAsset currencyType, EntityStats stats, Store store, ActionLayer actionLayer)
    {
        (_skipTimeOption, CurrencyType, _entityStats, _store, _actionLayer) = (option, currencyType, stats, store, actionLayer);
        _timeSkipCurrency = stats.GetCurrency(currencyType.id)!;
        (_timeSkipCurrencyMaximum, _, CurrencyDisplayType displayType) = PexilRemoteConfig.TermsOfTimeSkip(currencyType.id);
        // The phrase may hold a backslash followed by an n as two plain characters, which become a
        // real line break here.
        _nameDisplay.Text = Translator.Phrase(option.OfferId).Replace("\\n", "\n");
        _costDisplay.Text = StoreText.HardPrice(option.Cost);

        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        // Done before the display is set up and ShowState runs, so that both start from the
        // reduced amount.
        ConvertExcess(container.Resolve<ScreenManager>());
        Color color = VisualDataManager.Instance.GetHeaderVisualData().TimeSkipCurrencyColor;
        _timeSkipCurrencyDisplay.Initialize(container, _timeSkipCurrency, pulseCurve, color, displayType);
        _iconDisplay.Sprite = sprite;
        _button.Clicked.Add(OnSelect);
        actionLayer.OnCurrencyChanged += OnCurrencyChanged;
        ShowState();
    }

    /// <summary>
    /// Whether to buy or use is decided at the tap from the current holding. The tally is passed on
    /// as drawn, colour tags included.
    /// </summary>
    public void OnSelect() => _store.OpenTimeSkip(_skipTimeOption, CurrencyType, _currencyTallyDisplay.Text, shouldShowBuyModal: !IsHeld);

    protected override void OnFrame()
    {
        // The currency display isn't initialized until Initialize has stored the action layer, so
        // earlier frames are skipped.
        if (_actionLayer is not null) _timeSkipCurrencyDisplay.Update();
    }

    protected override void OnDestroyed()
    {
        // The action layer may outlive the tile, and would go on calling a destroyed object if the
        // handler stayed.
        _actionLayer?.OnCurrencyChanged -= OnCurrencyChanged;
        _timeSkipCurrencyDisplay.Destroy();
    }

    private void ConvertExcess(ScreenManager screens)
    {
        // With 12 held and a maximum of 10 the excess is 2. Without a maximum the difference is
        // null, which fails the pattern just as zero or a negative number does.
        if (_timeSkipCurrency.Get() - _timeSkipCurrencyMaximum is not (> 0 and var excess)) return;
        screens.ShowModal<CurrencyConversionModal>(forceToTopOfQueue: false)?.ConfigureModal(_timeSkipCurrency, excess, ConversionSource);
        _entityStats.RemoveCurrencyAmount(CurrencyType.id, excess, ConversionSource);
    }

    private void OnCurrencyChanged(CurrencyChangedEvent change)
    {
        // The holding decides the button face and the hard currency decides the alert, so other
        // currencies can't alter the tile.
        if (change.currency == _timeSkipCurrency || change.currency == _entityStats.HardCurrency) ShowState();
    }

    private void ShowState()
    {
        string most = _timeSkipCurrencyMaximum is { } maximum ? $" / {maximum}" : "";
        _currencyTallyDisplay.Text = $"{(IsHeld ? "<color=green>" : "<color=white>")}{_timeSkipCurrency.Get()}</color>{most}";
        _purchaseButton.SetActive(!IsHeld);
        _useButton.SetActive(IsHeld);
        // Either a held skip or enough hard currency lights the alert; the exact price is enough.
        _alertIcon.SetActive(IsHeld || _entityStats.HardCurrencyAmount >= _skipTimeOption.Cost);
    }
}
