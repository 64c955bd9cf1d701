/*
 * Leads the player through a clash between the account in use and one found on a platform.
 * Initialize wires the buttons and shows the loading view; ShowConflict then keeps the callbacks,
 * fetches a preview of the cloud save, has the local one saved and switches to the comparison or
 * to the error. Loading the old account or staying unlinked sets the auth type, tells the
 * callbacks and closes, and does nothing on a closed modal, so a choice is carried out once.
 * ShowOwner is a notice apart from this, whose button just closes.
 */
using Core;
using Core.Analytics;
using Core.Auth;
using Core.Loading;
using Localization;
using Server;
using Services;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Waits while an account is being linked. If that one has a save already, the player chooses between the two.</summary>
public class AccountConflictModal : Modal
{
    private const string PreviewFailed = "Cloud user preview failed";

    [Authored] private SceneObject _conflictDisplay = null!;
    [Authored] private Button _loadOldAccountButton = null!;
    [Authored] private Button _stayUnlinkedButton = null!;
    [Authored] private Label _conflictDescription = null!;
    [Authored] private UserPreviewDisplay _cloudUserPreviewDisplay = null!;
    [Authored] private UserPreviewDisplay _localUserPreviewDisplay = null!;
    [Authored] private SceneObject _loadingDisplay = null!;
    [Authored] private SceneObject _errorDisplay = null!;
    [Authored] private Button _okayButton = null!;
    [Authored] private Button _supportButton = null!;
    [Authored] private SceneObject _ownerDisplay = null!;
    [Authored] private Label _ownerDescription = null!;
    [Authored] private Button _understoodButton = null!;

    private string _cloudAccountID = "";
    private AuthType _cloudPlatformID;
    private AuthManager.ErrorCallback? _onCancel;
    private Action? _onLoadOld, _onStayUnlinked;

    /// <summary>
    /// Leaving by the back button would bypass the choice, and whoever opened the modal would wait
    /// for a callback in vain.
    /// </summary>
    public override bool AllowBackButtonClosing => false;

    public override void Initialize()
    {
        base.Initialize();
        _loadOldAccountButton.Clicked.Add(OnLoadOldAccountButton);
        _stayUnlinkedButton.Clicked.Add(() => OnStayUnlinkedButton("Player decided not to link"));
        // Without a preview there is nothing to choose between, so accepting the error counts as
        // staying unlinked, with the failure as the reason.
        _okayButton.Clicked.Add(() => OnStayUnlinkedButton(PreviewFailed));
        _supportButton.Clicked.Add(OnSupportButton);
        _understoodButton.Clicked.Add(Close);
        ShowOnly(_loadingDisplay);
    }

    /// <summary>Ends when both saves are shown, or the error. The player's choice is told through the callbacks.</summary>
    public async Task ShowConflict(
        string cloudPlatformName, AuthType cloudPlatformID, string cloudAccountID, AuthManager.ErrorCallback? onCancel, Action? onLoadOld, Action? onStayUnlinked)
    {
        (_cloudPlatformID, _cloudAccountID, _onCancel, _onLoadOld, _onStayUnlinked) = (cloudPlatformID, cloudAccountID, onCancel, onLoadOld, onStayUnlinked);
        try
        {
            // An empty answer is made a failure here, so it ends in the error view just as a
            // failed request does.
            UserPreview preview = await RequestPreview() ?? throw new InvalidOperationException("The cloud user preview is empty.");
            // Choosing the other save stops all saving, so this is the last chance of this one.
            await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true);
            // The modal may have gone during the two awaits, and its views must not be touched
            // then.
            if (this.Exists()) ShowUserPreviews(cloudPlatformName, preview);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            if (this.Exists()) ShowOnly(_errorDisplay);
        }
    }

    /// <summary>Says that the town is connected to somebody else than the player has just chosen.</summary>
    public void ShowOwner(string name)
    {
        _ownerDescription.Text = Translator.PhraseVar("accountconflict_owner", name);
        ShowOnly(_ownerDisplay);
    }

    public void ShowUserPreviews(string cloudPlatformName, UserPreview cloudUserPreview)
    {
        ShowOnly(_conflictDisplay);
        _conflictDescription.Text = Translator.PhraseVar("accountconflict_body", cloudPlatformName);
        var stats = DependencyContainer.Resolve<EntityStats>();
        // Taken from the running game, hence the present moment as its last save. Stages are shown
        // from 1, so index 4 becomes 5, while in an event the town's day is used as it is.
        _localUserPreviewDisplay.Display(new UserPreview
        {
            LastSync = TimerUtil.Now,
            Stage = stats.IsInEvent ? PlayerSaveState.Instance.TownDay : stats.CurrentStageIndex + 1,
            CurrencyHard = stats.HardCurrencyAmount,
            CurrencySoft = stats.SoftCurrencyAmount,
        });
        _cloudUserPreviewDisplay.Display(cloudUserPreview);
    }

    public void OnLoadOldAccountButton()
    {
        if (IsClosed) return;
        // First of all: it stops the saves, or this town could be written over the other.
        PexilInstallAnalytics.Instance.Reset("loading_old_cloud_account");
        // Set before the callback or the loading scene runs, so that the wish for this platform
        // already stands when loading begins.
        AuthManager.Instance.SetAuthType(_cloudPlatformID);
        if (_onLoadOld is null) Scenes.Load(LoadingManager.SceneName);
        else _onLoadOld();
        Close();
    }

    /// <summary>
    /// Serves both the button and the error view. The callback that takes the reason runs before
    /// the plain one, and either may be null.
    /// </summary>
    public void OnStayUnlinkedButton(string reason)
    {
        if (IsClosed) return;
        AuthManager.Instance.SetAuthType(AuthType.None);
        _onCancel?.Invoke(reason);
        _onStayUnlinked?.Invoke();
        Close();
    }

    public void OnSupportButton()
    {
        // Settles and closes the modal before the mail opens. The account id outlives the closing,
        // so it can still go into the message.
        OnStayUnlinkedButton(PreviewFailed);
        EmailSupport.OpenSupportEmail("CloudAccount: " + _cloudAccountID, isLoadingScreen: false);
    }

    private Task<UserPreview?> RequestPreview()
    {
        var body = new Dictionary<string, object?> { ["cloudAccountID"] = _cloudAccountID, ["cloudPlatformID"] = _cloudPlatformID.ToString() };
        // Facebook needs a second id, which comes from Social. The cast demands that the
        // registered ISocial is one; if it fails, ShowConflict catches that and shows the error
        // view.
        if (_cloudPlatformID == AuthType.Facebook) body["cloudData"] = ((Social)DependencyContainer.Resolve<ISocial>()).GetCloudAccountID();
        return HTTPClient.SendRequestAsync<UserPreview>(new HTTPRequest("/cloudUserPreview", "POST", body), 3);
    }

    private void ShowOnly(SceneObject view)
    {
        // The views exclude one another. A new one has to join this array, or it would stay
        // visible beside the rest.
        foreach (SceneObject each in new[] { _loadingDisplay, _conflictDisplay, _errorDisplay, _ownerDisplay }) each.SetActive(each == view);
    }
}
