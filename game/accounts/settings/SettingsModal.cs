/*
 * Runs the settings dialog. Initialize resolves the services, binds the controls and draws the
 * first state; OnShown sets up what may differ at each showing and goes to the account tab;
 * Refresh redraws user, audio and provider rows whenever something reports a change. The controls
 * write to the game's state first and are then redrawn from it. A routine started on enabling
 * keeps the time since the last save up to date.
 */
using System.Collections;
using Core;
using Core.Analytics;
using Core.Utils;
using Features.TabletScreenSupport;
using Localization;
using Server;
using Services;
using Veltrane;
using Vuxo.Audio;
using Vuxo.ManagerHandlerContract;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Two tabs: the player's account with all that can be set, and the news.</summary>
public partial class SettingsModal : SupportAlertModal
{
    /// <summary>
    /// Seconds between two looks at the save time. The text can lag behind a new second by about
    /// this much.
    /// </summary>
    private const float LastSaveRefreshRate = 0.2f;
    private const int CopiesToTestReport = 11;

    // Both are on when it is silent.
    [Authored] private Toggle _musicToggle = null!;
    [Authored] private Toggle _soundsToggle = null!;
    [Authored] private Label _musicToggleMessage = null!;
    [Authored] private Label _soundsToggleMessage = null!;
    [Authored] private SlidingSwitch _displayToggle = null!;

    [Authored] private Button _linkFacebookButton = null!;
    [Authored] private Button _linkTwitterButton = null!;
    [Authored] private Button _linkDiscordButton = null!;
    [Authored] private Button _linkInstagramButton = null!;

    [Authored] private Button _helpButton = null!;
    [Authored] private SceneObject _helpButtonAlertIcon = null!;
    [Authored] private Button _moreGamesButton = null!;
    [Authored] private Button _creditsButton = null!;
    [Authored] private Button _changeLanguageButton = null!;
    [Authored] private Button _remoteConfigButton = null!;

    [Authored] private Button _copyIdToClipboardButton = null!;
    [Authored] private Label _copyIdToClipboardTextDisplay = null!;
    [Authored] private Label _userInfoDisplay = null!;
    [Authored] private Label _automaticContentUpdateIndicatorBalance = null!;
    [Authored] private Label _lastSavedMessageDisplay = null!;

    /// <summary>
    /// Null until Initialize has run. Refresh and OnDestroyed both allow for that.
    /// </summary>
    private ISocial? _social;
    private int copyClipboardCountDebug;

    public override void Initialize()
    {
        base.Initialize();
        _social = DependencyContainer.Resolve<ISocial>();
        // The name and the picture can arrive long after the dialog was made. OnDestroyed takes
        // both subscriptions back, so the service doesn't hold on to a destroyed dialog.
        _social.SubscribeToUserInfoReady(Refresh);
        _social.SubscribeToUserPictureReady(Refresh);
        SetUpDisplaySwitch();
        // In the test lab these buttons get no listeners, so pressing them leads nowhere; the
        // controls bound next work there too.
        if (!GoogleTestLab.IsInTestLab) BindWaysOut();
        BindOwnControls();
        // Has to come before OnShown, which opens the account tab and thereby asks this service
        // for unread news.
        _newsFeatureService = DependencyContainer.Resolve<NewsFeatureService>();
        OnShown();
        Refresh();
    }

    public override void OnShown()
    {
        SetupSignUpButton();
        // Repeated at each showing, because the remote configuration and the player's stage may
        // have changed since.
        SetupMoreGamesButton();
        OnAccountTabButton();
    }

    public void Refresh()
    {
        // Calls can come too early, from OnEnabled before Initialize, or too late, from a login
        // that ends after the dialog was hidden or destroyed. Skipping them loses nothing:
        // Initialize and OnEnabled each call Refresh themselves.
        if (_social is null || !this.Exists() || !Object.Active) return;
        string userId = UserService.Instance.GetUserId();
        _userInfoDisplay.Text = Translator.PhraseVar("settings_userinfo", userId == "" ? "N/A" : userId, BuildVersionService.GetVersionDescription());
        var labels = DependencyContainer.Resolve<IStaticDataManager>().GetAllData<AutomaticContentUpdateIndicatorBalance>();
        _automaticContentUpdateIndicatorBalance.Text = labels.PrettyString(balance => balance.Label);
        RefreshAudio();
        RefreshProviders(_social);
    }

    public void OnRateUsButton()
    {
        AnalyticsMediator.Report(platform => platform.OnFeedbackPrompt(true));
        EmailSupport.OpenFeedbackEmail("settings screen button");
    }

    /// <summary>Pressed often enough, it also proves that errors reach the crash reports.</summary>
    public void OnCopyIdToClipboardButton()
    {
        App.Clipboard = UserService.Instance.GetUserId();
        _copyIdToClipboardTextDisplay.Text = Translator.Phrase("settings_copied");
        // Counts 1 to 10 and returns to 0 on the eleventh press, which sends the test report;
        // after that the count starts over.
        copyClipboardCountDebug = (copyClipboardCountDebug + 1) % CopiesToTestReport;
        if (copyClipboardCountDebug == 0) Debug.LogException(new DebugException("Clipboard button test!"));
    }

    protected override void ShowSupportAlert(bool hasNewMessage) => _helpButtonAlertIcon.SetActive(hasNewMessage);

    protected override void OnEnabled()
    {
        // The base class brings the support alert and the delete button up to date here, so this
        // call must stay.
        base.OnEnabled();
        StartRoutine(ShowLastSave());
        Refresh();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Null if the dialog goes before it was initialized; then there is nothing to take back.
        _social?.UnsubscribeToUserInfoReady(Refresh);
        _social?.UnsubscribeToUserPictureReady(Refresh);
    }

    private static void Opens(Button button, string address) =>
        button.Clicked.Add(() => App.OpenAddress(address.Replace("[USER_ID]", UserService.Instance.GetEscapedUserId())));

    private void Opens<T>(Button button) where T : Modal => button.Clicked.Add(() => _screenManager.ShowModal<T>(forceToTopOfQueue: true));

    /// <summary>What a robot on a test machine is to leave alone.</summary>
    private void BindWaysOut()
    {
        // Login buttons belong to this group because linking leads out to another service.
        BindProviders();
        BindLegalPages();
        GameSettings settings = GameSettings.Instance;
        Opens(_linkFacebookButton, settings.AddressFacebook);
        Opens(_linkTwitterButton, settings.AddressTwitter);
        Opens(_linkInstagramButton, settings.AddressInstagram);
        Opens(_linkDiscordButton, settings.AddressDiscord);
        Opens<HelpModal>(_helpButton);
        Opens<CreditsModal>(_creditsButton);
        // The tabs are bound here too, so in the test lab the dialog stays on the account tab that
        // OnShown selects.
        _accountButton.Clicked.Add(OnAccountTabButton);
        _newsButton.Clicked.Add(OnNewsTabButton);
    }

    private void BindOwnControls()
    {
        _copyIdToClipboardButton.Clicked.Add(OnCopyIdToClipboardButton);
        // The toggle is on for silence, hence the negation: ticking it passes false to
        // EnableMusic.
        _musicToggle.Changed.Add(isSilent => SetAudio(Sounds.EnableMusic, !isSilent));
        _soundsToggle.Changed.Add(isSilent => SetAudio(Sounds.EnableEffects, !isSilent));
        Opens<LanguageSwitchModal>(_changeLanguageButton);
        Opens<MoreGamesModal>(_moreGamesButton);
        Opens<RemoteConfigModal>(_remoteConfigButton);
        // True for internal accounts and for development builds; others see neither the remote
        // configuration button nor the content labels.
        bool isOurs = UserService.Instance.AccountType == AccountType.INTERNAL_VUXO_ACCOUNT || GameSettings.IsPexilDev;
        _remoteConfigButton.Object.SetActive(isOurs);
        _automaticContentUpdateIndicatorBalance.Object.SetActive(isOurs);
    }

    private void SetAudio(Action<bool> enable, bool isOn)
    {
        enable(isOn);
        // Reads the state back from Sounds, so toggle and text show what really applies.
        RefreshAudio();
    }

    private void RefreshAudio()
    {
        // The listeners of Changed end up in this method through SetAudio, so a set that raised
        // Changed would come round again; that is why the silent one is used.
        _musicToggle.SetSilently(!Sounds.MusicEnabled);
        _soundsToggle.SetSilently(!Sounds.SoundsEnabled);
        _musicToggleMessage.Text = Translator.Phrase(Sounds.MusicEnabled ? "settings_music_on" : "settings_music_off");
        _soundsToggleMessage.Text = Translator.Phrase(Sounds.SoundsEnabled ? "settings_sounds_on" : "settings_sounds_off");
    }

    private void SetUpDisplaySwitch()
    {
        // Without a manager the switch stays unbound and an error is logged, but the rest of
        // Initialize goes on.
        if (ManagerContract<AspectRatioManager, AspectRatioHandler>.GetManager() is not { } manager)
        {
            Debug.LogError("AspectRatioManager is not registered.");
            return;
        }
        _displayToggle.Bind(AspectRatioManager.IsClassic, isClassic =>
        {
            // Stored before the refresh, because SettingsModalAspectRatioHandler reads IsClassic
            // to choose its scale.
            AspectRatioManager.IsClassic = isClassic;
            manager.RefreshDisplay();
        });
    }

    private void SetupMoreGamesButton()
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        var stats = DependencyContainer.Resolve<EntityStats>();
        // The kill switch outweighs everything. Otherwise an event is enough, or the stage: with a
        // level of 10 the button is missing at stage 9 and there at stage 10.
        _moreGamesButton.Object.SetActive(!config.InGameCrossPromoKillSwitch && (stats.IsInEvent || stats.StageNumberForOffers() >= config.InGameCrossPromoLevel));
    }

    private IEnumerator ShowLastSave()
    {
        var wait = new WaitSeconds(LastSaveRefreshRate);
        // No count of seconds is ever -1, so the first pass always writes the text.
        for (long shown = -1; ;)
        {
            // A save time ahead of the clock would give a negative age and is shown as 0. Whole
            // division drops the rest: 1999 ms counts as 1 second.
            long seconds = Math.Max(0, TimerUtil.NowMs - UserService.Instance.LastSaveAtMS) / 1000;
            // The assignment inside the call remembers the second just shown, so the phrase is
            // built once per second and not at each of the roughly five looks.
            if (seconds != shown) _lastSavedMessageDisplay.Text = Translator.PhraseVar("settings_lastsave", TimeConverter.PrettyTime(shown = seconds));
            yield return wait;
        }
    }

    private sealed class DebugException(string message) : Exception(message);
}
