using System.Collections;
using Core.Analytics;
using Core.Utils;
using Services.Advertising;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

// The button for the boost that a film brings: whether there is a film, and how long the boost still lasts.
public partial class FooterScreen
{
    private static readonly int Pulse = Animator.Id("Pulse");

    [Authored]
    private Button _multiplierButton = null!;

    [Authored]
    private Picture _multiplierButtonImage = null!;

    [Authored]
    private Sprite _multiplierButtonActiveSprite = null!;

    [Authored]
    private Sprite _multiplierButtonInactiveSprite = null!;

    /// <summary>Shown while there is a film to watch.</summary>
    [Authored]
    private SceneObject _multiplierDollarIcon = null!;

    [Authored]
    private Label _multiplierTimerDisplay = null!;

    /// <summary>Holds the timer; shown while the boost lasts.</summary>
    [Authored]
    private SceneObject _resetTimer = null!;

    [Authored]
    private Animator multiplierAlertAnimator = null!;

    private readonly WaitSeconds _timerUpdate = new(1);
    private IAdvertisingManager _advertisingManager = null!;
    private string _multiplierRewardedVideoPlacementId = "";
    private TimedBoost? _timedBoost;
    private Routine? _timerRoutine, _availabilityPoll;

    public void ShowMultiplierModal() => _screenManager.ShowModal<MultiplierModal>(forceToTopOfQueue: false);

    private void InitializeMultiplier()
    {
        _multiplierRewardedVideoPlacementId = _sharedContent?.MultiplierRewardedVideoId ?? "";
        _timedBoost = _entityStats.VideoMultiplierTimedBoost;
        _multiplierButton.Clicked.Add(ShowMultiplierModal);
        this.Listen<RewardedVideoAvailabilityChangedEvent>(_actionManager, _ => CheckMultiplierAvailability(urgentCheck: false));
        this.Listen<ToggleBoostAction>(_actionManager, _ => CheckMultiplierTimer());
        CheckMultiplierAvailability(urgentCheck: true);
        CheckMultiplierTimer();
    }

    private IEnumerator PollAvailability()
    {
        while (true)
        {
            yield return _timerUpdate;
            if (_initialized) CheckMultiplierAvailability(urgentCheck: false);
        }
    }

    private void CheckMultiplierAvailability(bool urgentCheck)
    {
        SmartLogger.Log("FooterScreen.CheckMultiplierAvailability - Checking if ad available", SmartLoggerTags.AD_DEBUGGING);
        if (_advertisingManager.IsRewardedVideoAvailable(urgentCheck)) EnableMultiplierButton();
        else DisableMultiplierButton();
    }

    private void EnableMultiplierButton()
    {
        if (!_multiplierDollarIcon.Active)
        {
            AnalyticsMediator.Report(platform => platform.OnAdOffer(_multiplierRewardedVideoPlacementId));
            _multiplierButtonImage.Sprite = _multiplierButtonActiveSprite;
            _multiplierDollarIcon.SetActive(true);
        }
        CheckShouldShowMultiplierAlert();
    }

    private void DisableMultiplierButton()
    {
        if (_multiplierDollarIcon.Active)
        {
            _multiplierButtonImage.Sprite = _multiplierButtonInactiveSprite;
            _multiplierDollarIcon.SetActive(false);
        }
        ShowMultiplierAlert(false);
    }

    private void CheckShouldShowMultiplierAlert()
    {
        SmartLogger.Log("FooterScreen.CheckShouldShowMultiplierAlert - Checking if ad available", SmartLoggerTags.AD_DEBUGGING);
        if (!_advertisingManager.IsRewardedVideoAvailable(urgentCheck: false)) ShowMultiplierAlert(false);
        else if (_timedBoost is { boostSavedData.isActive: false }) ShowMultiplierAlert(true);
    }

    private void ShowMultiplierAlert(bool show)
    {
        multiplierAlertAnimator.SetBool(Pulse, show);
        ShowAlert(show, ref _alertIconMultiplier, _multiplierAlertPosition);
    }

    private void CheckMultiplierTimer()
    {
        StopRoutine(_timerRoutine);
        bool isRunning = _timedBoost is { boostSavedData.isActive: true };
        // Together with the time left comes the sun, in place of the clouds.
        _resetTimer.SetActive(isRunning);
        _multiplierButtonImage.Enabled = !isRunning;
        if (!isRunning) return;
        ShowMultiplierAlert(false);
        _timerRoutine = StartRoutine(ShowTimeLeft());
    }

    private IEnumerator ShowTimeLeft()
    {
        while (true)
        {
            _multiplierTimerDisplay.Text = TimeConverter.PrettyTime(_timedBoost!.TimeRemaining);
            yield return _timerUpdate;
        }
    }
}
