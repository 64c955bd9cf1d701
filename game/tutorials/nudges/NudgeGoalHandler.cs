using System.Collections;
using Core;
using Core.Analytics;
using Quarn.Framework;
using UI.Screens;
using Veltrane;

namespace Features.NudgeFeature;

/// <summary>Offers the nudge when its goal has been open for a while and looks stuck, and after a hint once more, sooner.</summary>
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

    private NudgeButton? Button => _screenManager.TryGetScreen(GameScreen.Type.MainScreen, out GameScreen? town) ? ((MainScreen)town!).NudgeButton : null;

    /// <summary>The player has accepted.</summary>
    protected abstract void OnTriggered();

    protected override void OnBind(INudgeable nudgeable)
    {
        Goal = nudgeable as IGoal;
        ShowAfterSeconds = PexilRemoteConfig.Instance.NudgeShowAfterSeconds;
        _screenManager = Services.Resolve<ScreenManager>();
        if (Start.Options.Tutorials) _waitRoutine = StartRoutine(OfferAfter(ShowAfterSeconds));
    }

    protected override void OnUnbind(INudgeable nudgeable)
    {
        Goal = null;
        StopRoutine(_waitRoutine);
        _plotPointController?.onSequenceEnded -= OnSequenceEnded;
        if (nudgeable.nudgeSettings is not { } settings) return;
        settings.OnNudgeTriggered = settings.OnNudgeRejected = null;
        Button?.ClearNudge(settings);
    }

    protected void PlayHint()
    {
        _plotPointController = (PlotPointController)Services.Resolve<Veltrane.IPlotPointService>().plotPointController;
        _plotPointController.onSequenceEnded += OnSequenceEnded;
        _plotPointController.InsertNudge(Settings.SequenceData.data, waitForClearMainScreen: false);
    }

    private IEnumerator OfferAfter(float seconds)
    {
        yield return new WaitSeconds(seconds);
        while (!IsInTown || !IsStuck) yield return _timeInterval;
        (Settings.OnNudgeTriggered, Settings.OnNudgeRejected) = (OnTriggered, OnRejected);
        Button!.SetNudge(Settings);
    }

    private void OnRejected()
    {
        string id = NudgeId;
        AnalyticsMediator.Report(platform => platform.OnNudgeRejected(id));
    }

    private void OnSequenceEnded(IPlotPointSequenceData ended)
    {
        if (ended.id != NudgeId) return;
        _plotPointController!.onSequenceEnded -= OnSequenceEnded;
        StopRoutine(_waitRoutine);
        _waitRoutine = StartRoutine(OfferAfter(ShowAfterSeconds * 0.5f));
        AnalyticsMediator.Report(platform => platform.OnNudgeCompleted(ended.id));
    }
}
