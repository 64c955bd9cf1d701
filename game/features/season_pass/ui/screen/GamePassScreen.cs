/*
 * Shows the season pass page and keeps it in step with the pass. Initialize resolves the services,
 * subscribes to state changes and tries a first drawing; Show themes the page and opens its
 * dialogs. Changes go through OnGamePassStateChanged, which draws only while the screen is current
 * and active, and otherwise sets updateFlag so that Show or OnFrame can catch up. Drawing fills
 * both tracks and the markers between them, then starts AnimateProgress, which scrolls along and
 * locks the close button until the markers are done.
 */
using System.Collections;
using Core;
using Localization;
using UI;
using UI.Screens;
using UI.Utils;
using Veltrane;

namespace Features.GamePass;

/// <summary>The page of the season pass: both tracks, the tiers between them, and the tasks. It has the whole window to itself.</summary>
public class GamePassScreen : GameScreen
{
    /// <summary>
    /// Used only for the height of the content. ScrollToProgress measures its step from the
    /// markers, so the two have to agree.
    /// </summary>
    private const float TierHeight = 200;
    private const float SpareHeight = 320;
    private const float ScrollLead = 400;
    private const float ScrollSeconds = 0.5f;
    private const float PremiumAlpha = 0.2f;

    [Authored]
    private Label _gamePassHeaderText = null!;
    [Authored]
    private Label _gamePassTimerText = null!;
    [Authored]
    private Curve _pulseCurve = null!;
    [Authored]
    private CurrencyDisplay _softCurrencyDisplay = null!;
    [Authored]
    private CurrencyDisplay _hardCurrencyDisplay = null!;
    [Authored]
    private GamePassTasksView _tasksView = null!;
    [Authored]
    private ScrollView _tracksRect = null!;
    [Authored]
    private LayoutRect _rewardsContent = null!;
    [Authored]
    private GamePassTrackView _freeTrackRewardsView = null!;
    [Authored]
    private GamePassTrackView _paidTrackRewardsView = null!;
    [Authored]
    private VerticalGroup _progressViewParent = null!;
    [Authored]
    private Template _progressViewTemplate = null!;
    [Authored]
    private GamePassBanner _banner = null!;
    [Authored]
    private Picture _premiumGradientImage = null!;

    /// <summary>
    /// Index 0 is tier 1. Markers are added when a tier has none yet and are reused from then on.
    /// </summary>
    private readonly List<GamePassProgressView> _progressPool = [];
    private readonly TimeLeftText _timeLeft = new();
    private ScreenManager _screenManager = null!;
    private GamePassUIMediatorBase? _uIMediator;
    private IGamePassFacade _gamePassFacade = null!;
    /// <summary>
    /// True while a change hasn't been drawn, or after the screen was disabled in the middle of an
    /// animation.
    /// </summary>
    private bool updateFlag;
    /// <summary>
    /// Counted from 0, as an index into the paid track's rewards. ApplyTheming sets it from a
    /// number counted from 1.
    /// </summary>
    private int _featuredRewardTier;
    private Routine? _animationPass;
    private Routine? _scroll;
    /// <summary>
    /// The tier that _scroll is heading for. AnimateProgress asks for the same tier every frame,
    /// and without this check each request would restart the scroll.
    /// </summary>
    private int _scrollTier;

    public Button? PaidTrackButton => _paidTrackRewardsView.UnlockTrackButton;

    public Button FreeRewardButton => _freeTrackRewardsView.FirstRewardClaimButton;

    public SceneObject FeaturedRewardView => _paidTrackRewardsView.GetRewardView(_featuredRewardTier);

    public string FeaturedRewardName => _paidTrackRewardsView.GetRewardName(_featuredRewardTier);

    /// <summary>
    /// The order matters: the first drawing reads the facade and the screen manager, and OnFrame
    /// updates the currency displays as soon as _initialized is true, so that comes last.
    /// </summary>
    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        _gamePassFacade = container.Resolve<IGamePassFacade>();
        _screenManager = container.Resolve<ScreenManager>();
        _uIMediator = _gamePassFacade.UIMediator as GamePassUIMediatorBase;
        if (_uIMediator is null) Debug.LogError("GamePassUIControllerBase is null");
        else _uIMediator.GamePassStateChanged += OnGamePassStateChanged;

        IGamePassState? state = _gamePassFacade.GetCurrentState();
        OnGamePassStateChanged(state);
        // The index counts from 0 and tiers from 1, so the index of the first locked reward is the
        // number of the tier before it: locked from index 4 on scrolls to tier 4.
        if (state is GamePassState { Tracks: [var free, ..] }) ScrollToProgress(free.Rewards.FindIndex(reward => reward.Status == TrackRewardStatus.Locked));
        InitializeHeader(container);
        _initialized = true;
    }

    /// <summary>Also offers what can be claimed, and the introduction until it has been seen.</summary>
    public override void Show()
    {
        base.Show();
        ApplyTheming();
        _screenManager.SetBarsVisible(false);
        // An animation that the player has walked out on never gave it back.
        _closeButton!.Interactable = true;
        List<ITaskState> ready = [.. Running.Pass.Tasks.Where(task => task.Status == TaskStatus.ReadyForClaim).Select(task => task.GetState())];
        if (ready.Count > 0) _screenManager.ShowModal<TaskCompleteModal>(forceToTopOfQueue: false)?.Initialize(ready);
        IGamePassState? state = _gamePassFacade.GetCurrentState();
        // A full drawing includes the tasks, so they are refreshed alone only when none is due.
        if (updateFlag) OnGamePassStateChanged(state);
        // What can be done also changes when the pass doesn't: goals come and go with an event.
        else if (state is GamePassState pass) _tasksView.UpdateTasksView(pass.TasksSlots);
        if (state is GamePassState { HasSeenIntro: false }) _screenManager.ShowModal<GamePassIntroModal>(forceToTopOfQueue: false);
    }

    public void Close()
    {
        // The switch comes first, because the cast below finds the main screen only once it is the
        // active one.
        _screenManager.CurrentScreen = Type.MainScreen;
        (_screenManager.GetActiveScreen as MainScreen)?.GamePassButton.RefreshButtonState();
    }

    public void OnGamePassStateChanged(IGamePassState? state)
    {
        // Anything but a GamePassState is logged, and leaves both the page and updateFlag as they
        // were.
        if (state is not GamePassState pass)
        {
            Debug.LogError("GamePassState is null");
            return;
        }
        // Worked out anew on each call, so a call that gets to draw also clears the flag.
        updateFlag = _screenManager.CurrentScreen != Type.GamePassScreen || !Object.ActiveInTree;
        if (updateFlag) return;
        _tasksView.UpdateTasksView(pass.TasksSlots);
        // Each kind of track has to be there: First throws when one is missing.
        UpdateRewards(pass.Tracks.First(track => track.TrackType == TrackType.Free), pass.Tracks.First(track => track.TrackType == TrackType.Premium));
        _gamePassHeaderText.Text = Translator.Phrase(Running.Template.GamePassDataModel.LongName);
    }

    /// <summary>While it is off, neither the player nor the markers' animation moves the tracks.</summary>
    public void ScrollingEnabled(bool enable) => _tracksRect.Vertical = enable;

    public void ScrollToRewardTier() => ScrollToProgress(_featuredRewardTier);

    /// <summary>Brings the tier of this number, counted from 1, to the top of the view, as far as the tracks go.</summary>
    public void ScrollToProgress(int tier)
    {
        if (_progressPool.Count == 0 || (tier == _scrollTier && _scroll is { IsDone: false })) return;
        // UpdateRewards may just have changed the content's height, and the measuring below needs
        // the new one.
        Layout.Update();
        float step = _progressPool[0].Rect.Height + _progressViewParent.Spacing, half = _rewardsContent.Height / 2;
        // Positions run from -half to half less the viewport. With a step of 200, a content height
        // of 6320 and a viewport of 1000, tier 10 gives 2200 - 3160 - 400 = -1360, while tier 0
        // gives -3360 and is held at -3160. The inner Max is for content shorter than the
        // viewport, where the upper bound would fall below the lower one and Clamp would throw.
        float rest = Math.Clamp(step * (tier + 1) - half - ScrollLead, -half, Math.Max(-half, half - _tracksRect.Viewport.Height));
        StopRoutine(_scroll);
        _tracksRect.StopMovement();
        (_scrollTier, _scroll) = (tier, StartRoutine(UIHelpers.SmoothVerticalScrollContentsToPosition(_tracksRect, rest - step, ScrollSeconds, step)));
    }

    protected override void OnFrame()
    {
        if (!_initialized || _gamePassFacade.GamePassRunner.CurrentGamePass is not { } pass) return;
        // After a dialog that had hidden the screen.
        if (updateFlag) OnGamePassStateChanged(pass.GetState());
        // Checked every frame, so the countdown gives way to the final text even while the page is
        // open.
        if (pass.Status == GamePassStatus.EndedNotClaimed) ShowItIsOver();
        else _timeLeft.Show(_gamePassTimerText, _gamePassFacade.TimerService.GetRemainingTime(pass));
        _softCurrencyDisplay.Update();
        _hardCurrencyDisplay.Update();
    }

    /// <summary>
    /// A disabled close button means that AnimateProgress hadn't finished. The flag makes the next
    /// drawing start it afresh, and |= keeps a flag that a missed change has set.
    /// </summary>
    protected override void OnDisabled() => updateFlag |= _progressPool.Exists(marker => marker.AnimationInProgress) || _closeButton is { Interactable: false };

    protected override void OnDestroyed()
    {
        _uIMediator?.GamePassStateChanged -= OnGamePassStateChanged;
        _softCurrencyDisplay.Destroy();
        _hardCurrencyDisplay.Destroy();
    }

    private void InitializeHeader(DependencyContainer container)
    {
        var stats = container.Resolve<EntityStats>();
        HeaderVisualData visuals = VisualDataManager.Instance.GetHeaderVisualData();
        _softCurrencyDisplay.Initialize(container, stats.SoftCurrency!, _pulseCurve, visuals.SoftCurrencyColor, CurrencyDisplayType.SoftCurrency);
        _hardCurrencyDisplay.Initialize(container, stats.HardCurrency!, _pulseCurve, visuals.HardCurrencyColor, CurrencyDisplayType.HardCurrency);
    }

    private void ApplyTheming()
    {
        GamePassTheming? theming = _gamePassFacade.VisualDataProvider.Theming;
        _banner.Show(theming);
        if (theming is not null) _premiumGradientImage.Color = theming.PremiumGradientColor.WithAlpha(PremiumAlpha);
        GamePassDataModel head = Running.Template.GamePassDataModel;
        _gamePassHeaderText.Text = Translator.Phrase(head.LongName);
        // Made an index here, since the paid track's views are looked up from 0.
        _featuredRewardTier = head.FeaturedRewardTier - 1;
    }

    /// <summary>It ended under the player's eyes, or while the machine slept.</summary>
    private void ShowItIsOver()
    {
        _gamePassTimerText.Text = Translator.Phrase("gamepass_general_finished");
        _timeLeft.Forget();
    }

    private void UpdateRewards(ITrackState free, ITrackState premium)
    {
        // 30 tiers give 30 * 200 + 320 = 6320. The free track alone decides the height and the
        // number of markers.
        _rewardsContent.SetSize(Axis.Vertical, free.Rewards.Count * TierHeight + SpareHeight);
        _freeTrackRewardsView.UpdateRewards(free, DependencyContainer);
        _paidTrackRewardsView.UpdateRewards(premium, DependencyContainer);
        foreach ((int index, ITrackRewardState reward) in free.Rewards.Index())
        {
            // The index rises by one each time, so equality means that exactly this marker is
            // missing.
            if (index == _progressPool.Count)
            {
                _progressPool.Add(_progressViewTemplate.Create<GamePassProgressView>(_progressViewParent.Node));
                // Each marker's bar reaches back to the one before, and has to lie under it.
                _progressPool[index].Node.SetAsFirstSibling();
            }
            _progressPool[index].SetProgress(reward, index + 1, free.NextReward);
        }
        // Two passes at once would both scroll the tracks and switch the close button.
        StopRoutine(_animationPass);
        _animationPass = StartRoutine(AnimateProgress());
    }

    /// <summary>Lets one marker after the other catch up with the points. One that is still at it from the last change goes on.</summary>
    private IEnumerator AnimateProgress()
    {
        for (int index = 0; index < _progressPool.Count; index++)
        {
            GamePassProgressView marker = _progressPool[index];
            marker.BeginAnimation();
            while (marker.AnimationInProgress)
            {
                // Set again every frame, because Show turns the button on even while a pass is
                // running.
                _closeButton!.Interactable = false;
                if (_tracksRect.Vertical) ScrollToProgress(index + 1);
                yield return null;
            }
            marker.DisableAnimator();
        }
        // Reached only when every marker is done. A pass stopped earlier leaves the button off for
        // the next pass or Show to turn on.
        _closeButton!.Interactable = true;
    }
}
