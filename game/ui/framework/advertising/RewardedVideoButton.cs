/*
 * Carries a press through to its reward or failure. OnEnabled sets the button up once, subscribes
 * to the video events and starts the faces. OnClick opens a press, starts a timeout and asks the
 * ad service to show; RetryOrGiveUp tries a failed show again until the attempts run out. A
 * watched or closed video, the timeout, giving up or hiding the button ends the press, and
 * _isPressOpen keeps a settled press from being paid for as an error. Each attempt blocks input,
 * so every one of these ends has to unblock it.
 */
using System.Collections;
using Core;
using Core.Analytics;
using Core.Utils;
using Services.Advertising;
using Veltrane;

namespace UI.Buttons;

/// <summary>
/// The one button by which players watch a video for a reward, or spend a ticket instead. A video that won't open is paid for
/// all the same, unless the connection is missing. Its dialog pays when the bus tells of a watched video or a spent ticket.
/// </summary>
public partial class RewardedVideoButton : Component
{
    private const int MaxShowAttempts = 5;

    /// <summary>
    /// If five attempts each fail at once, they start about 0, 1, 2, 3 and 4 seconds after the
    /// press and the button gives up at 5, before the timeout of 7. Slower failures can let the
    /// timeout settle the press first.
    /// </summary>
    private static readonly WaitSeconds FailedStateTimeout = new(1), ErrorMessageDisplayTime = new(2), ShowVideoTimeout = new(7);

    /// <summary>Called for a watched video, but not for a ticket.</summary>
    public Action? OnWatch;

    private DependencyContainer _dependencies = null!;
    private IAdvertisingManager? _advertisingManager;
    private IActionManager _actionManager = null!;
    private EntityStats _entityStats = null!;
    private string _placementId = "";
    private string? _mostRecentShowError;
    private int _currentShowAttempt;
    private bool _initialized;
    private Routine? _failedShow, _showTimeout, _closedSequence;

    /// <summary>From a press until it is settled, so that one press never brings two rewards.</summary>
    private bool _isPressOpen;

    /// <summary>
    /// Lets OnDisabled lift only a block that this button set and hasn't lifted.
    /// </summary>
    private bool _blocksInput;

    private bool IsAdPlaying => _advertisingManager is { IsAdPlaying: true };

    public void SetPlacementId(string placementId) => _placementId = placementId;

    public void SetAction(Action? onWatch) => OnWatch = onWatch;

    protected override void OnEnabled()
    {
        if (!Initialize()) return;
        this.ListenWhileEnabled<RewardedVideoAvailabilityChangedEvent>(_actionManager, _ => UpdateState());
        // Once the video is open, it may run longer than the timeout.
        this.ListenWhileEnabled<RewardedVideoOpenedEvent>(_actionManager, _ => StopRoutine(_showTimeout));
        this.ListenWhileEnabled<RewardedVideoShowFailedEvent>(_actionManager, OnShowFailed);
        this.ListenWhileEnabled<RewardedVideoWatchedEvent>(_actionManager, _ => OnWatched());
        this.ListenWhileEnabled<RewardedVideoClosedEvent>(_actionManager, _ => Restart(ref _closedSequence, FinishNextFrame()));
        _dependencies.TryResolveNullable<WelcomeBack>()?.SetWelcomeBackModalEnabled(false);
        BeginShowing();
    }

    protected override void OnDisabled()
    {
        if (!_initialized) return;
        StopAllRoutines();
        // A press cut short by hiding pays no error reward.
        _isPressOpen = false;
        // Hidden, it wouldn't hear how the attempt ends.
        if (_blocksInput) BlockInput(false);
        _dependencies.TryResolveNullable<WelcomeBack>()?.SetWelcomeBackModalEnabled(true);
    }

    private static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.AD_DEBUGGING);

    /// <summary>False while there is no game around the button.</summary>
    private bool Initialize()
    {
        // Without this, each enabling would add the click handlers again.
        if (_initialized) return true;
        if (PexilLoader.Instance.DependencyContainer is not { } container) return false;
        _dependencies = container;
        _advertisingManager = container.TryResolveNullable<IAdvertisingManager>();
        _actionManager = container.Resolve<IActionManager>();
        _entityStats = container.Resolve<EntityStats>();
        _timeoutTime = PexilRemoteConfig.Instance.TimeUntilAdRetryShown;
        _button.Clicked.Add(OnClick);
        _retryButton.Clicked.Add(OnRetryButtonClick);
        _adTicketsButton.Clicked.Add(OnAdTicketsClick);
        Trace("Video reward button initialized!");
        return _initialized = true;
    }

    private void OnClick()
    {
        if (_advertisingManager is null || IsAdPlaying || _isPressOpen) return;
        _advertisingManager.ConsumeWatchAttemptWhileNotAvailable(_placementId);
        _mostRecentShowError = "JustClicked";
        _currentShowAttempt = 0;
        _isPressOpen = true;
        // Started before the attempt, so that an opening reported from within Show finds the
        // timeout to stop. Retries don't start it anew.
        Restart(ref _showTimeout, WaitForOpening());
        AttemptToShow();
    }

    /// <summary>
    /// Called only with a press open, for which OnClick has made sure of the manager.
    /// </summary>
    private void AttemptToShow()
    {
        _currentShowAttempt++;
        BlockInput(true);
        UpdateState();
        _advertisingManager!.Show(_placementId);
    }

    /// <summary>
    /// Unlike giving up, this pays without showing a failure message. The last error is still
    /// JustClicked if no failure was reported since the press.
    /// </summary>
    private IEnumerator WaitForOpening()
    {
        yield return ShowVideoTimeout;
        BlockInput(false);
        if (_mostRecentShowError is { } error) AnalyticsMediator.Report(platform => platform.OnAdShowError("Timeout! Last error: " + error, "Timeout"));
        RewardOnError();
    }

    private void OnShowFailed(RewardedVideoShowFailedEvent failed)
    {
        _mostRecentShowError = $"{failed.errorCode}-{failed.errorMessage}";
        // Without an open press a failure is only remembered. A newer one replaces the retry still
        // waiting.
        if (_isPressOpen) Restart(ref _failedShow, RetryOrGiveUp(failed.errorCode, failed.errorMessage, failed.placement));
    }

    private IEnumerator RetryOrGiveUp(int code, string message, string placement)
    {
        yield return FailedStateTimeout;
        // The timeout or a closed video may have settled the press during the wait.
        if (!_isPressOpen) yield break;
        // The counter includes the attempt that just failed: after failures 1 to 4 there is
        // another try, after the fifth it gives up.
        if (_currentShowAttempt < MaxShowAttempts)
        {
            AnalyticsMediator.Report(platform => platform.OnAdShowErrorRetry(message, _currentShowAttempt, placement));
            AttemptToShow();
            yield break;
        }
        StopRoutine(_showTimeout);
        BlockInput(false);
        bool isOffline = code == (int)AdvertisingManagerErrorCode.NoInternetConnection;
        // Comes before the reward, whose event leads to Finish and its UpdateState; with the
        // failure already showing, that call leaves the message up.
        ShowFailure(isOffline);
        AnalyticsMediator.Report(platform => platform.OnAdShowError(isOffline ? "No Internet" : message, placement));
        if (isOffline) _isPressOpen = false;
        else RewardOnError();
        yield return ErrorMessageDisplayTime;
        _isShowingFailure = false;
        UpdateState();
    }

    /// <summary>Goals count it as a watched video, too.</summary>
    private void RewardOnError()
    {
        if (!_isPressOpen) return;
        // Closed before the event goes out, because this button hears it too. With no ad playing,
        // OnWatched leaves the call of OnWatch to this method.
        _isPressOpen = false;
        var watched = _actionManager.GetEvent<RewardedVideoWatchedEvent>();
        watched.placement = new("", null, 0);
        _actionManager.DispatchEventImmediate(watched);
        OnWatch?.Invoke();
    }

    private void OnWatched()
    {
        if (IsAdPlaying) OnWatch?.Invoke();
        Finish();
    }

    /// <summary>
    /// The press closes before the wait, so a retry still pending gives up; the rest of the
    /// cleaning up follows a frame later.
    /// </summary>
    private IEnumerator FinishNextFrame()
    {
        _isPressOpen = false;
        yield return null;
        Finish();
    }

    private void Finish()
    {
        _isPressOpen = false;
        StopRoutine(_showTimeout);
        BlockInput(false);
        UpdateState();
        _mostRecentShowError = null;
    }

    private void BlockInput(bool blocked)
    {
        _blocksInput = blocked;
        if (_dependencies.TryResolveNullable<ScreenManager>() is { } screens && screens.Exists()) screens.SetInputBlocked(blocked);
        else Trace("RewardedVideoButton - There is no screen manager to block input");
    }

    /// <summary>
    /// Each field stands for one routine at most: a new start replaces the old wait instead of
    /// running beside it.
    /// </summary>
    private void Restart(ref Routine? routine, IEnumerator steps)
    {
        StopRoutine(routine);
        // An earlier listener of the same event may have hidden the button.
        routine = ActiveAndEnabled ? StartRoutine(steps) : null;
    }
}
