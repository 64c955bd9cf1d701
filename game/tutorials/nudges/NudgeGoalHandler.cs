/*
 * Runs one routine per bound goal: it waits, polls until the player is in town and stuck, puts the
 * nudge on the town's button, and withdraws it once IsStuck turns false. Accepting restarts that
 * wait and calls OnTriggered, where a subclass may call PlayHint; this stops the wait until the
 * hint's sequence has ended. OfferAfter stops the running routine before it starts another, so a
 * handler has one wait at a time. The callbacks live on the settings, which link the popup to this
 * handler.
 */
using System.Collections;
using Core;
using Core.Analytics;
using Quarn.Framework;
using UI.Screens;
using Veltrane;

namespace Features.NudgeFeature;

/// <summary>
/// Offers the nudge when its goal has been open for a while and looks stuck, and takes it back when that is over.
/// From then on, as after a hint, it comes again sooner.
/// </summary>
public abstract class NudgeGoalHandler : NudgeHandlerBase
{
    private readonly WaitSeconds _timeInterval = new(5);
    private ScreenManager _screenManager = null!;
    private PlotPointController? _plotPointController;
    private Routine? _waitRoutine;

    public float ShowAfterSeconds { get; private set; }

    public IGoal? Goal { get; private set; }

    /// <summary>False for a goal of another kind.</summary>
    protected abstract bool IsStuck { get; }

    protected static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    protected string NudgeId => Settings.SequenceData.id;

    protected bool IsInTown => _screenManager.Exists() && _screenManager.GetActiveScreen is MainScreen;

    private NudgeSettingsBase Settings => Nudgeable!.nudgeSettings!;

    /// <summary>
    /// Null while the screen manager has no main screen, so TakeBack does nothing to the button
    /// then.
    /// </summary>
    private NudgeButton? Button => _screenManager.TryGetScreen(GameScreen.Type.MainScreen, out GameScreen? town) ? ((MainScreen)town!).NudgeButton : null;

    /// <summary>The player has accepted. Until a hint that it plays has ended, the nudge isn't offered again.</summary>
    protected abstract void OnTriggered();

    protected override void OnBind(INudgeable nudgeable)
    {
        Goal = nudgeable as IGoal;
        ShowAfterSeconds = PexilRemoteConfig.Instance.NudgeShowAfterSeconds;
        _screenManager = Services.Resolve<ScreenManager>();
        // With tutorials switched off no wait begins, so nothing is offered.
        if (Start.Options.Tutorials) OfferAfter(ShowAfterSeconds);
    }

    protected override void OnUnbind(INudgeable nudgeable)
    {
        Goal = null;
        StopRoutine(_waitRoutine);
        _plotPointController?.onSequenceEnded -= OnSequenceEnded;
        // Unbind has already cleared Nudgeable, so the Settings property would fail here; the
        // argument still leads to the settings.
        if (nudgeable.nudgeSettings is { } settings) TakeBack(settings);
    }

    protected void PlayHint()
    {
        // Ends the wait that OnAccepted has just begun, or the nudge could return during its own
        // hint.
        StopRoutine(_waitRoutine);
        _plotPointController = (PlotPointController)Services.Resolve<Veltrane.IPlotPointService>().plotPointController;
        _plotPointController.onSequenceEnded += OnSequenceEnded;
        _plotPointController.InsertNudge(Settings.SequenceData.data, waitForClearMainScreen: false);
    }

    private void OfferAfter(float seconds)
    {
        StopRoutine(_waitRoutine);
        _waitRoutine = StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (true)
            {
                yield return new WaitSeconds(seconds);
                while (!IsInTown || !IsStuck) yield return _timeInterval;
                (Settings.OnNudgeTriggered, Settings.OnNudgeRejected) = (OnAccepted, OnRejected);
                // No yield lies between the town check and this line, so the player is still in
                // town.
                Button!.SetNudge(Settings);
                while (IsStuck) yield return null;
                TakeBack(Settings);
                // Taken from the full time, not from the last wait: with ShowAfterSeconds at 60,
                // the later waits are 30 each, not 30, 15 and so on.
                seconds = ShowAfterSeconds * 0.5f;
            }
        }
    }

    private void TakeBack(NudgeSettingsBase settings)
    {
        settings.OnNudgeTriggered = settings.OnNudgeRejected = null;
        Button?.ClearNudge(settings);
    }

    private void OnAccepted()
    {
        // Comes before OnTriggered, so that PlayHint can stop it. If no hint plays, this wait goes
        // on and the nudge can come back.
        OfferAfter(ShowAfterSeconds * 0.5f);
        OnTriggered();
    }

    private void OnRejected()
    {
        string id = NudgeId;
        AnalyticsMediator.Report(platform => platform.OnNudgeRejected(id));
    }

    private void OnSequenceEnded(IPlotPointSequenceData ended)
    {
        // Other sequences may end while the hint is queued or playing; the subscription stays
        // until its own id comes.
        if (ended.id != NudgeId) return;
        _plotPointController!.onSequenceEnded -= OnSequenceEnded;
        OfferAfter(ShowAfterSeconds * 0.5f);
        AnalyticsMediator.Report(platform => platform.OnNudgeCompleted(ended.id));
    }
}
