using Core;
using Core.Utils;
using Veltrane;

namespace UI.Screens;

// What tells the player that something waits: badges on the buttons, the free crate, the bank's takings.
public partial class FooterScreen
{
    /// <summary>The template of a badge.</summary>
    [Authored]
    private Template _alertIcon = null!;

    // Where the badges sit.
    [Authored]
    private LayoutRect _multiplierAlertPosition = null!;

    [Authored]
    private LayoutRect _renovateAlertPosition = null!;

    [Authored]
    private LayoutRect _characterAlertPosition = null!;

    [Authored]
    private LayoutRect _storeAlertPosition = null!;

    [Authored]
    private SceneObject _socialNewBadge = null!;

    /// <summary>The badge of the settings.</summary>
    [Authored]
    private SceneObject _alertIconSettingsHack = null!;

    [Authored]
    private Button _coolerCollectButton = null!;

    [Authored]
    private FooterBankDisplay _footerBankDisplay = null!;

    private SceneObject? _alertIconMultiplier, _alertIconRenovate, _alertIconCharacter, _alertIconStore;
    private ITimedReward? _storeTimedReward;
    private BankService _bankService = null!;
    private bool _isTimerTrunkUnlocked, _showSettingsAlert, _isBankShowing;

    /// <summary>Leads to the free crate when it can be opened.</summary>
    public Button CoolerCollectButton => _coolerCollectButton;

    private void InitializeAlerts()
    {
        _storeTimedReward = _entityStats.StoreCoolerTimedReward;
        _coolerCollectButton.Clicked.Add(() => _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.TimerCooler));
        if (_storeTimedReward is not null) this.Listen<TimedRewardAvailableEvent>(_actionManager, _ => CheckCoolerCollectButton(), _storeTimedReward);
        this.Listen<TimedCurrencySetRefreshedEvent>(_actionManager, _ => CheckStoreAlert());
        this.Listen<SupportDeskMessageReceivedEvent>(_actionManager, OnSupportDeskMessageReceived);
        _bankService.OnBankAwarded += OnBankAwarded;
        CheckCharacterAlert();
        CheckRenovateAlert();
        CheckAlertsOfScreens();
    }

    private void OnScreenChanged(ScreenChangedEvent change) => CheckAlertsOfScreens();

    private void CheckAlertsOfScreens()
    {
        CheckStoreAlert();
        CheckSocialAlert();
        CheckSettingsAlert();
        CheckCoolerCollectButton();
    }

    private void OnCurrencyChanged(CurrencyChangedEvent change)
    {
        ProcessCurrencyChangedEvent(change.currency.currencyData);
        if (change.sprayVisuals == SprayVisuals.Enabled) Spray(change.currency, change.location, change.difference);
    }

    private void ProcessCurrencyChangedEvent(ICurrencyData currency)
    {
        switch (currency.CurrencyType)
        {
            case CurrencyType.Currency or CurrencyType.EventCurrency:
                if (_entityStats.SoftCurrencyId is not { } softCurrency || !currency.id.Contains(softCurrency)) return;
                CheckCharacterAlert();
                CheckRenovateAlert();
                break;
            case CurrencyType.CardBusiness:
                CheckRenovateAlert();
                break;
            case CurrencyType.CardCharacter or CurrencyType.CardCollector:
                CheckCharacterAlert();
                break;
            default:
                Debug.LogWarning("Default case of changed currency: not business, character or currency. Strange.");
                break;
        }
    }

    private void CheckCharacterAlert() =>
        ShowAlert(_entityStats.AllCharacterCards.Exists(CanUpgrade), ref _alertIconCharacter, _characterAlertPosition);

    private void CheckRenovateAlert() =>
        ShowAlert(_entityStats.AllGeneratorCards.Exists(CanUpgrade), ref _alertIconRenovate, _renovateAlertPosition);

    private static bool CanUpgrade(IUpgradeableCurrency card) => card.obtained && card.CanUpgrade();

    private void CheckStoreAlert()
    {
        bool hasNews = _screenManager.CurrentScreen != GameScreen.Type.StoreScreen
            && PlayerSaveState.Instance.CurrentSave.TimedCurrencySetLookup.Values.Any(set => set.Currencies?.Any(card => !card.HasSeen) == true);
        ShowAlert(hasNews, ref _alertIconStore, _storeAlertPosition);
    }

    private void CheckSocialAlert()
    {
        PlayerSaveRoot save = PlayerSaveState.Instance.Root;
        _socialNewBadge.SetActive(_entityStats.IsInEvent
            ? !save.EventSave.EntryNotificationSeen || save.SharedSave.SocialSaveData.KnownFriends.Values.Any(friend => friend.Updated)
            : !save.SharedSave.FreeNameChangeUsed);
    }

    /// <summary>Arrives on the support desk's own thread.</summary>
    private void OnSupportDeskMessageReceived(SupportDeskMessageReceivedEvent received)
    {
        bool hasMessages = received.MessageCount >= 1;
        SmartLogger.Log("FS:OHSMR", SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
        MainThread.Post(() => ShowSettingsAlert(hasMessages));
    }

    private void ShowSettingsAlert(bool show)
    {
        if (!Object.Exists() || !Object.ActiveInTree) return;
        SmartLogger.Log("FS:SSA-" + show, SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
        _showSettingsAlert = show;
        CheckSettingsAlert();
    }

    private void CheckSettingsAlert()
    {
        SmartLogger.Log("_showSettingsAlert", SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
        _alertIconSettingsHack.SetActive(_showSettingsAlert);
        SmartLogger.Log(_showSettingsAlert ? "FS:CSSA:SAB" : "FS:CSSA:DSAB", SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
        if (_showSettingsAlert) SmartLogger.Log("FS:CSSA:SAB-" + _alertIconSettingsHack.Name, SmartLoggerTags.SUPPORT_DESK_ACTIVITY);
    }

    private void CheckCoolerCollectButton()
    {
        _isTimerTrunkUnlocked = _isTimerTrunkUnlocked || _entityStats.StoreTrunkUnlockCondition is { ConditionMet: true };
        _coolerCollectButton.Object.SetActive(
            _isTimerTrunkUnlocked
            && _storeTimedReward is { CanClaim: true }
            && _screenManager.CurrentScreen != GameScreen.Type.StoreScreen
            && !_isBankShowing);
    }

    private void OnBankAwarded(double startingAmount, double deltaAmount)
    {
        if (PexilRemoteConfig.Instance.BankUIEnabled && _bankService.BankEnabled) _footerBankDisplay.AddAmount(startingAmount, deltaAmount);
    }

    /// <summary>The bank's panel takes the free crate's place, and may come long after its award.</summary>
    private void MakeRoomForBank()
    {
        if (_isBankShowing == _footerBankDisplay.IsActive) return;
        _isBankShowing = !_isBankShowing;
        CheckCoolerCollectButton();
    }

    /// <summary>Badges are made when they are first needed.</summary>
    private void ShowAlert(bool show, ref SceneObject? icon, LayoutRect position)
    {
        if (icon.Exists()) icon.SetActive(show);
        else if (show) icon = _alertIcon.Create(position);
    }
}
