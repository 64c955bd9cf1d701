using System.Collections;
using UI.Modals;
using Veltrane;

namespace Core;

/// <summary>
/// Tells returning players what their businesses earned, and then of an event that they haven't heard of.
/// The earnings themselves have been paid by then. The callbacks that it is given are never called.
/// </summary>
public class WelcomeBack : Component, IService
{
    private static readonly TimeSpan _minimumTimespan = TimeSpan.FromMinutes(1);

    private ScreenManager? _screenManager;
    private EntityStats? _entityStats;
    private IPlotPointService _plotPointService = null!;
    private ITimerService _timerService = null!;
    private WelcomeBackModal? _welcomeBackModal;
    private EventPopUpModal? _eventPopUpModal;
    private Routine? _waiting;
    private bool _enableModal;

    /// <summary>All absences that no report has told of, in milliseconds.</summary>
    private long _timeOffline;

    /// <summary>What was earned in them.</summary>
    private double _currencyEarned;

    /// <summary>Whether one of them was long enough to be told of.</summary>
    private bool _isReportDue;

    /// <summary>Null until the first stage has loaded.</summary>
    public static WelcomeBack? Instance
    {
        get => ProcessState.Of<State>().Instance;
        private set => ProcessState.Of<State>().Instance = value;
    }

    public bool ShowingWelcomeBack => _welcomeBackModal.Exists();

    public bool ShowingEventPopUp => _eventPopUpModal.Exists();

    private static StageSavedData? Saved => PlayerSaveState.Instance.CurrentSave.CurrentStage;

    private bool IsTutorialPlaying => _plotPointService.plotPointController.isPlaying;

    private bool IsPlayerFree => _enableModal && _plotPointService.plotPointController.plotPointsFinished && _screenManager!.IsCurrentGameScreenClear();

    /// <summary>Called at every load of a stage, before its time away is caught up.</summary>
    public void Initialize(DependencyContainer container)
    {
        // Each day begins without cash: what the one before left untold is nothing to multiply today.
        Cleanup();
        if (Saved is { UntoldEarnings: > 0 } untold) (_timeOffline, _currencyEarned, _isReportDue) = (untold.UntoldTimeAway, untold.UntoldEarnings, true);
        Instance = this;
        _enableModal = true;
        _screenManager = container.Resolve<ScreenManager>();
        _entityStats = container.Resolve<EntityStats>();
        _plotPointService = container.Resolve<IPlotPointService>();
        _timerService = container.Resolve<ITimerService>();
        var bus = container.Resolve<IActionManager>();
        this.Listen<OfflineProgressEventBefore>(bus, OnOfflineProgressBefore);
        this.Listen<OfflineProgressEventAfter>(bus, OnOfflineProgressAfter);
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        UndoAll();
        StopAllRoutines();
        _screenManager = null;
        _entityStats = null;
        ForgetAbsences();
    }

    /// <summary>Off while a video button is on the screen: on a phone, watching one counts as being away.</summary>
    public void SetWelcomeBackModalEnabled(bool enabled) => _enableModal = enabled;

    public void CheckReturningModals(Action? callBack)
    {
        CheckWelcomeBackModal(callBack);
        CheckEventPopupModal(null);
    }

    /// <summary>Opens the report after a minute or more away, or brings the open one up to date.</summary>
    public void CheckWelcomeBackModal(Action? callBack)
    {
        if (!_isReportDue) return;
        // It would take pearls for more of a money that no longer counts.
        if (_entityStats is { IsInEvent: true, ActiveEvent.SecondsUntilEnd: <= 0 }) return;
        // Nothing came in meanwhile, and Nan goes on where she was.
        if (_currencyEarned <= 0 && IsTutorialPlaying)
        {
            ForgetAbsences();
            Save();
            return;
        }
        // The open report's own video button is what has switched it off.
        if (ShowingWelcomeBack || (_enableModal && !IsTutorialPlaying)) ShowWelcomeBackModal();
        else WaitForPlotPoints(callBack);
    }

    public void CheckEventPopupModal(Action? callBack)
    {
        if (_entityStats is not { IsInEvent: false } || !ShouldShowEventPopUp()) return;
        if (IsPlayerFree) ShowEventPopUpModal(callBack);
        else if (_screenManager!.AreModalsQueued) WaitForPlotPoints(callBack);
    }

    public void ShowWelcomeBackModal()
    {
        if (!ShowingWelcomeBack)
        {
            _welcomeBackModal = _screenManager!.ShowModal<WelcomeBackModal>(forceToTopOfQueue: true)!;
            _welcomeBackModal.OnClose += OnReportClosed;
        }
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        var timeAway = TimeSpan.FromMilliseconds(_timeOffline);
        if (config.MaximumOfflineEarning && timeAway.TotalHours > config.OfflineEarningTimeCapInHours)
            timeAway = TimeSpan.FromHours(config.OfflineEarningTimeCapInHours);
        _welcomeBackModal!.Setup(_entityStats!.GameCurrency!, _currencyEarned, timeAway);
    }

    /// <summary>Whether there is an event that has begun and isn't over, and that the player may enter, hasn't been told of and doesn't play yet.</summary>
    public bool ShouldShowEventPopUp()
    {
        PlayerSaveRoot root = PlayerSaveState.Instance.Root;
        SharedSaveData save = root.SharedSave;
        return save.UnlockedEvents && _entityStats?.ActiveEvent is { SecondsUntilStart: <= 0, SecondsUntilEnd: > 0, Cancelled: false } active
            && active.Id != save.LastSeenEventPopUpID && active.ContentInfo.id != root.EventSave.ContentSavedData.contentInfo.id;
    }

    public void ShowEventPopUpModal(Action? callBack)
    {
        if (PexilRemoteConfig.Instance.DisableEventPopUpModal || ShowingEventPopUp) return;
        _eventPopUpModal = _screenManager!.ShowModal<EventPopUpModal>(forceToTopOfQueue: true);
        if (_eventPopUpModal is not null) _eventPopUpModal.OnClose += () => _eventPopUpModal = null;
    }

    /// <summary>Checks again when the tutorials are through, no dialog is open, and no video button is on the screen.</summary>
    public IEnumerator ShowAfterPlotPoints(Action? callBack)
    {
        // What has just closed may be followed by a story, the report's bonus or another video button.
        do yield return null;
        while (!IsPlayerFree);
        CheckReturningModals(callBack);
    }

    private void WaitForPlotPoints(Action? callBack)
    {
        if (_waiting is not { IsDone: false }) _waiting = StartRoutine(ShowAfterPlotPoints(callBack));
    }

    private void OnOfflineProgressBefore(OfflineProgressEventBefore before)
    {
        if (_entityStats?.CurrentContent is null)
        {
            Debug.LogException(new InvalidOperationException("Welcome back error, handled, but tried to find currency before it was ready"));
            return;
        }
        // The model's clock has stood since then. A stamp of the save can be older, and part of that time told of already.
        long away = TimerUtil.NowMs - _timerService.timestampInMilliseconds;
        _timeOffline += Math.Max(away, 0);
        _isReportDue |= away >= _minimumTimespan.TotalMilliseconds;
    }

    private void OnOfflineProgressAfter(OfflineProgressEventAfter after)
    {
        _currencyEarned += after.offlineCurrencyAmount;
        if (_isReportDue) Save();
        // At a start there is nothing to show it on yet: the loader asks later.
        if (_screenManager is { Initialized: true }) CheckReturningModals(null);
    }

    private void OnReportClosed()
    {
        _welcomeBackModal = null;
        ForgetAbsences();
        Save();
        WaitForPlotPoints(null);
    }

    private void ForgetAbsences() => (_timeOffline, _currencyEarned, _isReportDue) = (0, 0, false);

    /// <summary>Whoever ends the program before answering the report gets it again.</summary>
    private void Save()
    {
        if (Saved is { } saved) (saved.UntoldTimeAway, saved.UntoldEarnings) = (_timeOffline, _currencyEarned);
    }

    private sealed class State
    {
        public WelcomeBack? Instance;
    }
}
