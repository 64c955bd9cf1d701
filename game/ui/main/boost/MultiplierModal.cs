/*
 * Shows the state of the timed video boost and lets the player extend it. Initialize takes the
 * boost from the entity stats, hooks up the offer and two action listeners, then draws the view
 * once. After that the listeners drive it: a toggle redraws the state and starts or stops the
 * timer, and an increment redraws both time and state. UpdateModalState covers what depends on the
 * boost being off, running or full, while UpdateTime covers what changes by the second.
 */
using System.Collections;
using Core.Utils;
using Localization;
using Server;
using Services.Advertising;
using UI.Buttons;
using Veltrane;
using static UI.Buttons.RewardedVideoButton;

namespace UI.Modals;

/// <summary>Offers the timed boost, sunny weather: each video or ticket makes it last longer, up to a limit.</summary>
public class MultiplierModal : VideoOfferModal
{
    private const int SecondsPerHour = 3600;

    /// <summary>
    /// One wait object serves all ticks, so the loop in Tick creates none per second.
    /// </summary>
    private static readonly WaitSeconds _timerUpdateWait = new(1);

    [Authored]
    private RewardedVideoButton _addTimeButton = null!;

    /// <summary>Takes the other button's place once the boost is full.</summary>
    [Authored]
    private Button _maxedTimeButton = null!;

    [Authored]
    private Label _maxedTimeButtonTextDisplay = null!;

    [Authored]
    private Picture[] _rewardIconDisplays = null!;

    [Authored]
    private Label _rewardMultiplierDisplay = null!;

    [Authored]
    private Label _rewardAmountDisplay = null!;

    [Authored]
    private Label _durationPerAdDisplay = null!;

    [Authored]
    private Label _timeRemainingDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Slider _timeRemainingSlider = null!;

    [Authored]
    private SceneObject _noMultiplierDisplay = null!;

    [Authored]
    private SceneObject _onGoingMultiplierDisplay = null!;

    /// <summary>How many seconds below the limit count as full.</summary>
    [Authored(Optional = true)]
    private int _maxTimeBuffer = 120;

    private TimedBoost? _timedBoost;
    private Routine? _timerUpdate;
    /// <summary>
    /// Latched, not worked out on demand: it is set when less than _maxTimeBuffer is free at
    /// opening or after an increment, and cleared when the boost is toggled off. With a buffer of
    /// 120 and a limit of 14400 seconds, that means more than 14280 remaining.
    /// </summary>
    private bool _isFull;

    /// <summary>How much more time the boost can take.</summary>
    public float SecondsFromFilled => _timedBoost is null ? 0 : _timedBoost.timedBoostData.maxDuration - _timedBoost.TimeRemaining;

    public override bool EndsWithEvent => true;

    private bool IsRunning => _timedBoost is { boostSavedData.isActive: true };

    /// <summary>
    /// The middle case means that the next reward no longer fits whole. With a limit of 14400, 9000
    /// remaining and 7200 per video, 5400 are free, which is less than 7200. Testing IsRunning
    /// first also ensures that _timedBoost is not null further on.
    /// </summary>
    private string ButtonPhrase => !IsRunning ? "multiplier_modal_button"
        : SecondsFromFilled < _timedBoost!.timedBoostData.duration ? "multiplier_modal_button_almost_full"
        : "multiplier_modal_button_running";

    public override void Initialize()
    {
        base.Initialize();
        foreach (Picture icon in _rewardIconDisplays) icon.Sprite = _entityStats.GameCurrency?.GetVisuals()?.IconMedium;
        _addTimeButton.SetPlacementId(_entityStats.MultiplierVideoPlacementId);
        _timedBoost = _entityStats.VideoMultiplierTimedBoost;
        OnVideoOrTicket(IncrementTimedBoost);
        this.Listen<ToggleBoostAction>(_actionManager, OnToggleBoostAction);
        this.Listen<IncrementTimedBoostAction>(_actionManager, OnIncrementTimedBoostAction);
        // Needs _timedBoost, and must precede UpdateModalState, which picks the message and the
        // visible button by it.
        _isFull = IsRunning && SecondsFromFilled < _maxTimeBuffer;
        UpdateModalState();
        if (IsRunning) StartTimer();
        if (!DependencyContainer.Resolve<IAdvertisingManager>().IsInitialized) LoadAdvertising();
    }

    /// <summary>
    /// Changes nothing on screen itself; the view follows in OnIncrementTimedBoostAction.
    /// </summary>
    public void IncrementTimedBoost() => _timedBoost?.IncrementDuration();

    public void UpdateModalState()
    {
        _onGoingMultiplierDisplay.SetActive(IsRunning);
        _noMultiplierDisplay.SetActive(!IsRunning);
        _maxedTimeButtonTextDisplay.Text = Translator.Phrase("multiplier_modal_button_maxed");
        if (_timedBoost is null)
        {
            // A video would bring nothing in a content without a boost.
            _addTimeButton.Object.SetActive(false);
            return;
        }
        double multiplier = _timedBoost.modifierDataCollection.modifierDatas[0].GetAmount(0);
        _rewardAmountDisplay.Text = $"x{multiplier}";
        _rewardMultiplierDisplay.Text = $"x {multiplier}";
        _durationPerAdDisplay.Text = Translator.PhraseVar("generic_hours_label", _timedBoost.timedBoostData.duration / SecondsPerHour);
        _messageDisplay.Text = Translator.Phrase(
            _isFull ? "multiplier_modal_message_maxed" : IsRunning ? "multiplier_modal_message_running" : "multiplier_modal_message");
        _addTimeButton.Object.SetActive(!_isFull);
        _maxedTimeButton.Object.SetActive(_isFull);
        _addTimeButton.Offer(
            Translator.Phrase(ButtonPhrase), IsRunning ? PossibleAdTicketStates.ADTICKETS_DOITONLY : PossibleAdTicketStates.ADTICKETS_USEONLY);
    }

    public void UpdateTime()
    {
        if (_timedBoost is null) return;
        _timeRemainingSlider.Value = _timedBoost.TimeRemaining / _timedBoost.timedBoostData.maxDuration;
        _timeRemainingDisplay.Text = TimeConverter.PrettyTime(_timedBoost.TimeRemaining);
    }

    public void StartTimer()
    {
        // Ending the previous routine first lets Initialize, OnEnabled and a toggle all call this
        // without two loops running side by side. While the modal is inactive nothing starts, and
        // OnEnabled makes up for that.
        StopTimer();
        if (ActiveAndEnabled) _timerUpdate = StartRoutine(Tick());
    }

    public void StopTimer() => StopRoutine(_timerUpdate);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // If this comes before Initialize, _timedBoost is still null, so IsRunning is false and no
        // timer starts.
        if (IsRunning) StartTimer();
    }

    protected void OnToggleBoostAction(ToggleBoostAction action)
    {
        // Turning the boost off clears the flag; turning it on leaves the flag as it was.
        _isFull &= action.active;
        UpdateModalState();
        if (action.active) StartTimer();
        else StopTimer();
    }

    protected void OnIncrementTimedBoostAction(IncrementTimedBoostAction action)
    {
        // Judged by the total that the action carries, not by TimeRemaining. It can set the flag
        // but not clear it.
        _isFull |= action.boost.timedBoostData.maxDuration - action.totalDuration < _maxTimeBuffer;
        UpdateTime();
        UpdateModalState();
    }

    private IEnumerator Tick()
    {
        // Has no end of its own and runs until StopTimer. Updating before the first wait shows the
        // right time at once.
        while (true)
        {
            UpdateTime();
            yield return _timerUpdateWait;
        }
    }

    private void LoadAdvertising()
    {
        var action = _actionManager.GetAction<LoadAdvertisingAction>();
        action.Load(GamePlatformSettings.Instance.AdMediationAppKey, UserService.Instance.GetUserId());
        _actionManager.QueueAction(action);
    }
}
