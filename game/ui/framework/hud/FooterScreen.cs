using System.Numerics;
using Core;
using Services.Advertising;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

/// <summary>The bar below the screens, from which the player goes to them. A button that isn't unlocked yet says what is missing.</summary>
public partial class FooterScreen : GameScreen
{
    [Authored]
    private FooterButton _renovateButton = null!;

    [Authored]
    private FooterButton _characterUpgradeButton = null!;

    [Authored]
    private FooterButton _storeButton = null!;

    [Authored]
    private FooterButton _leaderBoardsButton = null!;

    [Authored]
    private FooterButton _settingsButton = null!;

    /// <summary>What covers the bottom of the screen.</summary>
    [Authored]
    private LayoutRect contentContainer = null!;

    [Authored]
    private LayoutRect _disabledPopupRoot = null!;

    [Authored]
    private Label _disabledPopupConditionDisplay = null!;

    private EntityStats _entityStats = null!;
    private IActionManager _actionManager = null!;
    private ActionLayer _actionLayer = null!;
    private ScreenManager _screenManager = null!;
    private IConditionManager _conditionManager = null!;
    private ISharedContentData? _sharedContent;
    private ICondition? _storeScreenCondition, _businessScreenCondition, _characterScreenCondition, _socialScreenCondition;

    /// <summary>None: the bar has no places to jump to.</summary>
    public override AnchorHandler? AnchorHandler => null;

    public FooterButton StoreButton => _storeButton;

    public FooterButton RenovateButton => _renovateButton;

    public FooterButton SocialButton => _leaderBoardsButton;

    /// <summary>The lower left corner of the bar in the world.</summary>
    public static Vector2 FooterTopScreenPosition()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ProcessState.Of<Current>().ContentContainer!.WorldCorners(corners);
        return new Vector2(corners[0].X, corners[0].Y);
    }

    public FooterButton ButtonByIndex(int index) => index switch
    {
        0 => _renovateButton,
        1 => _characterUpgradeButton,
        2 => _storeButton,
        3 => _leaderBoardsButton,
        4 => _settingsButton,
        _ => throw new ArgumentOutOfRangeException($"{index}"),
    };

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        DisableMultiplierButton();
        _screenManager = container.Resolve<ScreenManager>();
        _entityStats = container.Resolve<EntityStats>();
        _actionManager = container.Resolve<IActionManager>();
        _actionLayer = container.Resolve<ActionLayer>();
        _advertisingManager = container.Resolve<IAdvertisingManager>();
        _conditionManager = container.Resolve<IConditionManager>();
        _bankService = container.Resolve<BankService>();
        _sharedContent = container.Resolve<ISharedContent>().SharedContentData;
        ProcessState.Of<Current>().ContentContainer = contentContainer;

        CheckNavigationButtons();
        BindNavigationButtons();
        _actionLayer.OnScreenChanged += OnScreenChanged;
        _actionLayer.OnCurrencyChanged += OnCurrencyChanged;
        InitializeMultiplier();
        InitializeAlerts();
        InitializeSprays();
        _initialized = true;
    }

    protected override void OnEnabled()
    {
        if (_initialized)
        {
            CheckMultiplierAvailability(urgentCheck: true);
            CheckMultiplierTimer();
        }
        _availabilityPoll = StartRoutine(PollAvailability());
        CheckShouldShowNameChangeIntro();
    }

    protected override void OnDisabled()
    {
        StopRoutine(_availabilityPoll);
        _disabledPopupRoot.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!_initialized) return;
        _characterSprayDisplay.Update();
        _businessSprayDisplay.Update();
        MakeRoomForBank();
    }

    protected override void OnDestroyed()
    {
        StopAllRoutines();
        if (_actionLayer is null) return;
        _actionLayer.OnScreenChanged -= OnScreenChanged;
        _actionLayer.OnCurrencyChanged -= OnCurrencyChanged;
        _bankService.OnBankAwarded -= OnBankAwarded;
    }

    private void CheckNavigationButtons()
    {
        if (_sharedContent is null)
        {
            Debug.LogError("Shared content was null");
            return;
        }
        _settingsButton.SetActive(true);
        _businessScreenCondition = Follow(_renovateButton, _sharedContent.BusinessScreenUnlockConditionId);
        _characterScreenCondition = Follow(_characterUpgradeButton, _sharedContent.CharacterScreenUnlockConditionId);
        _storeScreenCondition = Follow(_storeButton, _sharedContent.StoreScreenUnlockConditionId);
        if (_storeScreenCondition is null) Debug.LogError("Could not link the store unlock condition to a loaded condition");

        // Looked at only now: it opens with a new day.
        _socialScreenCondition = _conditionManager.GetCondition(_sharedContent.SocialScreenUnlockConditionId);
        _leaderBoardsButton.SetActive(_socialScreenCondition is { ConditionMet: true });
    }

    /// <summary>Unlocks the button once its condition is met. Buttons never lock again.</summary>
    private ICondition? Follow(FooterButton button, string conditionId)
    {
        ICondition? condition = _conditionManager.GetCondition(conditionId);
        button.SetActive(condition is { ConditionMet: true });
        if (condition is not null) this.Listen<ConditionMetEvent>(_actionManager, _ => button.SetActive(true), condition);
        return condition;
    }

    private void BindNavigationButtons()
    {
        _renovateButton.Button.Clicked.Add(() => GoTo(GameScreen.Type.RenovateScreen, _renovateButton, _businessScreenCondition));
        _characterUpgradeButton.Button.Clicked.Add(() => GoTo(GameScreen.Type.CharacterScreen, _characterUpgradeButton, _characterScreenCondition));
        _storeButton.Button.Clicked.Add(() => GoTo(GameScreen.Type.StoreScreen, _storeButton, _storeScreenCondition));
        _leaderBoardsButton.Button.Clicked.Add(() => GoTo(GameScreen.Type.SocialScreen, _leaderBoardsButton, _socialScreenCondition));
        _settingsButton.Button.Clicked.Add(ShowSettings);
    }

    /// <summary>Shows the screen, or the town when the player is there already.</summary>
    private void GoTo(GameScreen.Type screen, FooterButton button, ICondition? condition)
    {
        // Whatever the button looks like, an open store lets people in.
        bool isOpen = button.Enabled || (button == _storeButton && condition is { SavedData.met: true });
        if (!isOpen)
        {
            ShowDisabledTooltip(button, condition?.ReadableCondition() ?? "");
            return;
        }
        bool isThere = _screenManager.CurrentScreen == screen;
        if (screen == GameScreen.Type.SocialScreen && !isThere && _entityStats.IsInEvent)
            PlayerSaveState.Instance.Root.EventSave.EntryNotificationSeen = true;
        _screenManager.CurrentScreen = isThere ? GameScreen.Type.MainScreen : screen;
        // The second half of a double click would close it again.
        if (!isThere) button.Button.Rest(PointerInput.DoubleClickSeconds);
    }

    private void ShowSettings()
    {
        if (!GoogleTestLab.IsInTestLab) _screenManager.ShowModal<SettingsModal>(forceToTopOfQueue: false);
    }

    private void ShowDisabledTooltip(FooterButton button, string text)
    {
        _disabledPopupConditionDisplay.Text = text;
        _disabledPopupRoot.SetParent(button.PopupContainer, keepWorldPlace: false);
        // Off and on, so that it appears anew.
        _disabledPopupRoot.Object.SetActive(false);
        _disabledPopupRoot.Object.SetActive(true);
    }

    /// <summary>A button that leads somewhere, with its two looks.</summary>
    public class FooterButton
    {
        public Button Button = null!;
        public SceneObject EnabledDisplay = null!;
        public SceneObject DisabledDisplay = null!;

        /// <summary>Where it says what is missing.</summary>
        public LayoutRect PopupContainer = null!;

        public SceneObject? _glow;

        /// <summary>Whether it is unlocked.</summary>
        public bool Enabled { get; private set; }

        public void SetActive(bool enabled)
        {
            Enabled = enabled;
            EnabledDisplay.SetActive(enabled);
            DisabledDisplay.SetActive(!enabled);
        }

        public bool TryGetGlow(out SceneObject? glow)
        {
            glow = _glow;
            return glow.Exists();
        }
    }

    private sealed class Current
    {
        public LayoutRect? ContentContainer;
    }
}
