/*
 * Shows the player's name, picture and friend count around the friends' leaderboard, and handles
 * the buttons for login, name change, friend bonus and invitations. Initialize resolves the
 * services and draws for the first time; before it, Refresh and DisplayFacebookUserData return at
 * once. After that, redraws come from OnFrame at an interval and from the events of ISocial.
 * Initialize and OnCreated can come in either order, and the later of the two subscribes to those
 * events.
 */
using Core;
using Core.Analytics;
using Core.Auth;
using Localization;
using Platform.Social;
using Server;
using Services;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

/// <summary>The friends' tab of the social screens and of an event's results: who the player is, and who is ahead.</summary>
public partial class FriendsLeaderboard : Component
{
    [Authored] public Button facebookConnect = null!;
    [Authored] private Picture playerPicture = null!;
    [Authored] private Sprite loggedOutPicture = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Button changeNameButton = null!;
    [Authored] private SceneObject? changeNameAlert;
    [Authored] private SceneObject listFbConnect = null!;
    [Authored] private Label friendCount = null!;
    [Authored] private Label quispBonus = null!;
    [Authored] private Picture _quispBonusIcon = null!;
    [Authored] private Button shareButton = null!;
    [Authored] private Button liquorBonusModalDisplayButton = null!;
    [Authored(Optional = true)] private float secondsBetweenLeaderboardUIUpdate = 2;

    private ScreenManager? _screenManager;
    private EntityStats _entityStats = null!;
    private ISocial _social = null!;
    /// <summary>
    /// The first is true only once a picture was really obtained, so a missing one is asked for
    /// again at each redraw. The second records that OnCreated has run.
    /// </summary>
    private bool _cachedPictureThisSession, _hasBeenActive;
    private Sprite? _loggedInPicture;
    private float nextVisualLeaderboardUpdateTime;

    private static SharedSaveData Save => PlayerSaveState.Instance.Root.SharedSave;

    private static string SessionName => UserService.Instance.CurrentSession?.PlayerData.name ?? "";

    /// <summary>A limited login has no access token, and needs no permission.</summary>
    private static bool IsConnected => FacebookAuthManager.IsLoggedIn() && (FacebookAuthManager.HasUserFriendsPermission || SocialServices.Facebook.AccessToken is null);

    /// <summary>The name that was chosen in the game, or else that of the account.</summary>
    private string OwnName => Save.FreeNameChangeUsed ? SessionName : _social.GetFullName() ?? "";

    /// <summary>
    /// OnFrame or a callback can ask for a redraw before Initialize has set the services, or when
    /// the component no longer exists.
    /// </summary>
    private bool IsReady => this.Exists() && _screenManager is not null;

    public void Initialize(DependencyContainer container)
    {
        (_screenManager, _entityStats, _social) = (container.Resolve<ScreenManager>(), container.Resolve<EntityStats>(), container.Resolve<ISocial>());
        _cachedPictureThisSession = false;
        CreateRows();
        BindButtons();
        // Friends add to the free crate, which events don't have.
        liquorBonusModalDisplayButton.Object.SetActive(_entityStats.StoreCoolerTimedReward is not null);
        // If OnCreated came first, it found no services to subscribe to, so that is made up for
        // here.
        if (_hasBeenActive) SubscribeToEvents();
        RefreshLeaderboard(force: true);
        Refresh();
    }

    public void Refresh()
    {
        if (!IsReady) return;
        RefreshLeaderboard(force: false);
        DisplayFacebookUserData();
        CheckShowNameChangeAlert();
        // The count is capped for display only: if MostFriends were 10, 13 friends would show as
        // "10/10" with a bonus of "10".
        int count = Math.Min(LiquorBonusModal.MostFriends, _social.GetCurrentFriendCount());
        (friendCount.Text, quispBonus.Text) = ($"{count}/{LiquorBonusModal.MostFriends}", $"{count}");
        // Without a soft currency or its visuals, the icon that is already there stays.
        _quispBonusIcon.Sprite = _entityStats.SoftCurrency?.GetVisuals()?.IconMedium ?? _quispBonusIcon.Sprite;
    }

    public void DisplayFacebookUserData()
    {
        if (!IsReady) return;
        // This also holds for a player who is logged in with an access token but hasn't granted
        // the friends permission: they see the session's name and the connect prompt.
        if (!IsConnected)
        {
            (playerPicture.Sprite, playerName.Text) = (loggedOutPicture, SessionName);
            HideLeaderboardForConnectPrompt();
            return;
        }
        listFbConnect.SetActive(false);
        playerName.Font = _social.GetNativeFont();
        playerName.Text = OwnName;
        // The cached id is kept in the preferences and can match from an earlier session, when no
        // picture has been loaded in this one. That is why the flag is checked as well as the id.
        if (!_cachedPictureThisSession || !SameFacebookUser())
        {
            _loggedInPicture = _social.GetProfilePicture();
            _cachedPictureThisSession = _loggedInPicture != null;
            _social.SetCachedFacebookId(_social.GetId());
        }
        playerPicture.Sprite = _loggedInPicture ?? loggedOutPicture;
    }

    public bool SameFacebookUser() => _social.GetCachedFacebookId() == _social.GetId();

    /// <summary>A tab that is never shown isn't told of its end either, so it must not listen before.</summary>
    protected override void OnCreated()
    {
        _hasBeenActive = true;
        if (_screenManager is not null) SubscribeToEvents();
    }

    protected override void OnFrame()
    {
        // The next time is set after the redraw, so with the default of 2 seconds a redraw at 10.0
        // is followed by one on the first frame after 12.0.
        if (GameTime.Now <= nextVisualLeaderboardUpdateTime) return;
        Refresh();
        nextVisualLeaderboardUpdateTime = GameTime.Now + secondsBetweenLeaderboardUIUpdate;
    }

    protected override void OnDestroyed()
    {
        // Without Initialize, _social is still null and nothing was subscribed.
        if (_screenManager is null) return;
        _social.UnsubscribeToUserInfoReady(Refresh);
        _social.UnsubscribeToUserPictureReady(DisplayFacebookUserData);
        _social.UnsubscribeToFriendsUpdated(RefreshLeaderboard);
    }

    private void SubscribeToEvents()
    {
        _social.SubscribeToUserInfoReady(Refresh);
        _social.SubscribeToUserPictureReady(DisplayFacebookUserData);
        _social.SubscribeToFriendsUpdated(RefreshLeaderboard);
    }

    private void BindButtons()
    {
        facebookConnect.Clicked.Add(OnFacebookLoginButton);
        liquorBonusModalDisplayButton.Clicked.Add(OnLiquorBonusButton);
        changeNameButton.Clicked.Add(OnNameChangeButton);
        shareButton.Clicked.Add(OnInvite);
    }

    private void OnFacebookLoginButton()
    {
        // A player who is logged in lacks only the permission, so the account isn't linked again;
        // the friends then arrive through the friends-updated event. The other branch links the
        // account and redraws through its callbacks.
        if (FacebookAuthManager.IsLoggedIn() && !FacebookAuthManager.HasUserFriendsPermission) _social.ReclaimUserFriendsPermission();
        else AuthManager.Instance.FacebookAuthManager.LinkFacebookToAnonymousAccount(OnFacebookLoggedIn, OnFacebookLogInError).DoNotAwait();
    }

    private void OnFacebookLoggedIn()
    {
        RefreshLeaderboard();
        Refresh();
    }

    /// <summary>
    /// A failed login redraws just as a successful one does, since both read the current login
    /// state afresh.
    /// </summary>
    private void OnFacebookLogInError(string message) => OnFacebookLoggedIn();

    /// <summary>
    /// The modal gets the uncapped bonus count, which in an event covers only friends who play it,
    /// unlike the label's count.
    /// </summary>
    private void OnLiquorBonusButton() => _screenManager!.ShowModal<LiquorBonusModal>(forceToTopOfQueue: true)?.SetUp(_social.GetCurrentBonusFriendCount());

    private void OnNameChangeButton() => _screenManager!.ShowModal<ChangeNameModal>(forceToTopOfQueue: true);

    private void OnInvite()
    {
        // In an event the message is a phrase filled with the event's title; otherwise title and
        // message come straight from the settings. The link is appended to both kinds.
        GameSettings settings = GameSettings.Instance;
        (string title, string message) = _entityStats.IsInEvent
            ? (settings.ShareTitleEvent, Translator.PhraseVar(settings.shareMessageEvent, _entityStats.ActiveEvent?.LocalizedTitle))
            : (settings.ShareTitleMain, settings.ShareMessageMain);
        new LocalShareSheet(StandIns.Surroundings, text => App.Clipboard = text).Share(title, $"{message} {settings.StaticAttributionLink}").DoNotAwait();
        // Reported as soon as the share sheet is started, without waiting for its outcome.
        AnalyticsMediator.Report(platform => platform.OnInvitesSent());
    }
}
