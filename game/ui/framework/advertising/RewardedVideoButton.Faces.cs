/*
 * Chooses the face the button wears and keeps it current while the button is enabled. BeginShowing
 * starts a loop that calls UpdateState each second; events and clicks call it in between.
 * UpdateState asks the ad service and the ticket count, then hands over to one of the Show
 * methods. A failure message holds this off through _isShowingFailure until the show sequence
 * clears it. The loading timer and _retryUsed decide together when the loading text gives way to
 * the one for no video.
 */
using System.Collections;
using Core.Analytics;
using Localization;
using Veltrane;

namespace UI.Buttons;

// What the button looks like: it follows the ad service, each second and whenever something happens.
public partial class RewardedVideoButton
{
    private static readonly WaitSeconds StateCheckInterval = new(1);

    [Authored]
    private Sprite _enabledButtonSprite = null!;

    [Authored]
    private Sprite _disabledButtonSprite = null!;

    [Authored, Phrase]
    private string _loadingLang = null!;

    [Authored, Phrase]
    private string _notAvailableLang = null!;

    [Authored, Phrase]
    private string _noInternetConnectionLang = null!;

    [Authored]
    private Label _buttonText = null!;

    [Authored]
    private Button _button = null!;

    [Authored]
    private Picture _buttonImage = null!;

    [Authored]
    private Button _retryButton = null!;

    [Authored]
    private SceneObject _standardState = null!;

    private string _buttonLang = "";
    private PossibleStates _currentState;
    private float _timeoutTime;
    /// <summary>
    /// _retryUsed allows one retry per enabling; _loadingTimeoutStarted keeps the check each second
    /// from starting the loading timer over and over.
    /// </summary>
    private bool _retryUsed, _isShowingFailure, _loadingTimeoutStarted, _loadingTimedOut;
    private Routine? _loadingTimer;

    public enum PossibleStates
    {
        LOADING = 0,
        NOT_AVAILABLE = 1,
        RETRY = 2,
        NO_INTERNET = 3,
        AVAILABLE = 4,
        ADTICKETS = 5,
    }

    /// <summary>Tickets lie over the face, and are never this.</summary>
    public PossibleStates CurrentState => _currentState;

    /// <param name="buttonLang">What it says while there is a video, ready to be shown.</param>
    /// <param name="origin">Isn't used.</param>
    public void SetText(string buttonLang, string origin = "")
    {
        _buttonLang = buttonLang;
        UpdateState();
    }

    /// <summary>Shows the face for videos.</summary>
    public void SetStandardState()
    {
        _adTicketsButton.Object.SetActive(false);
        _retryButton.Object.SetActive(false);
        _standardState.SetActive(true);
    }

    /// <summary>Looks anew at what there is to watch or to spend.</summary>
    public void UpdateState()
    {
        if (!_initialized || _isShowingFailure) return;
        Trace("RewardedVideoButton.UpdateState()");
        // The order decides. A missing ad service or a playing ad gives the loading face even to a
        // player with tickets; otherwise tickets win over a video that is ready.
        if (_advertisingManager is not { IsAdPlaying: false } ads) ShowLoading();
        else if (HasAdTickets) ShowAdTickets();
        else if (ads.IsAdReloadMaxCountSurpassed) ShowRetry();
        else if (!ads.LoadingRewardedVideo && ads.IsRewardedVideoAvailable(urgentCheck: true)) ShowAvailable();
        else ShowLoading();
    }

    /// <summary>
    /// OnEnabled calls this, so each enabling allows a new retry and drops a failure message whose
    /// routine OnDisabled stopped before it could clear the flag.
    /// </summary>
    private void BeginShowing()
    {
        _retryButton.Object.SetActive(false);
        _retryButton.Interactable = false;
        _retryUsed = _isShowingFailure = _loadingTimeoutStarted = _loadingTimedOut = false;
        StartRoutine(CheckState());
    }

    /// <summary>
    /// Has no end of its own; StopAllRoutines in OnDisabled ends it.
    /// </summary>
    private IEnumerator CheckState()
    {
        while (true)
        {
            UpdateState();
            yield return StateCheckInterval;
        }
    }

    private void ShowAvailable()
    {
        // A timer still running could otherwise mark loading as timed out although a video has
        // come.
        StopRoutine(_loadingTimer);
        _loadingTimedOut = false;
        ShowFace(PossibleStates.AVAILABLE, _buttonLang.Length > 0 ? _buttonLang : _buttonText.Text);
    }

    /// <summary>When even the retry has brought nothing for long, it stops promising a video.</summary>
    private void ShowLoading()
    {
        ShowFace(PossibleStates.LOADING, Translator.Phrase(_loadingTimedOut ? _notAvailableLang : _loadingLang));
        if (_loadingTimeoutStarted || IsAdPlaying) return;
        _loadingTimeoutStarted = true;
        Restart(ref _loadingTimer, TimeLoading());
    }

    private IEnumerator TimeLoading()
    {
        yield return new WaitSeconds(_timeoutTime);
        // Before the retry was used, running out changes nothing. Afterwards the label changes
        // here at once if the loading face is up, and later calls of ShowLoading choose the same
        // text by the flag.
        _loadingTimedOut = _retryUsed && !IsAdPlaying;
        if (_loadingTimedOut && _currentState == PossibleStates.LOADING) _buttonText.Text = Translator.Phrase(_notAvailableLang);
    }

    /// <summary>Stays until the player has had time to read it.</summary>
    private void ShowFailure(bool isOffline)
    {
        if (!isOffline && _currentState != PossibleStates.NOT_AVAILABLE)
            AnalyticsMediator.Report(platform => platform.OnAdNotAvailable("Availability changed"));
        ShowFace(
            isOffline ? PossibleStates.NO_INTERNET : PossibleStates.NOT_AVAILABLE,
            Translator.Phrase(isOffline ? _noInternetConnectionLang : _notAvailableLang));
        // From here UpdateState returns early, so the check each second can't overwrite the
        // message until RetryOrGiveUp clears the flag.
        _isShowingFailure = true;
    }

    private void ShowFace(PossibleStates state, string text)
    {
        _currentState = state;
        SetStandardState();
        _button.Interactable = state == PossibleStates.AVAILABLE;
        _buttonImage.Sprite = _button.Interactable ? _enabledButtonSprite : _disabledButtonSprite;
        _buttonText.Text = text;
    }

    private void ShowRetry()
    {
        if (_retryUsed) return;
        _currentState = PossibleStates.RETRY;
        _adTicketsButton.Object.SetActive(false);
        _retryButton.Object.SetActive(true);
        _retryButton.Interactable = true;
    }

    private void OnRetryButtonClick()
    {
        // Lets the next ShowLoading start a full new wait.
        _loadingTimeoutStarted = false;
        _advertisingManager?.ResetAndRestartLoading();
        UpdateState();
        // Set after UpdateState, which would otherwise skip ShowRetry in this call. A timer
        // started there reads the flag only when it runs out.
        _retryUsed = true;
    }
}
