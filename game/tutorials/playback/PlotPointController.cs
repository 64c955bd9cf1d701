using Core;
using Core.Analytics;
using Quarn.Framework;
using Quarn.IoC;
using Vuxo.Audio;

namespace Veltrane;

/// <summary>Plays tutorials over the game. The player goes on with a tap or the space bar, or skips the rest.</summary>
public class PlotPointController : Quarn.Implementation.PlotPointController
{
    /// <summary>How long taps rest when a story begins, so that a busy player's don't pass it unread.</summary>
    private const float RestSecondsAtStart = 1.2f;

    /// <summary>And when the player has gone on, or has come to its end, where one tap too many would reach the game.</summary>
    private const float RestSeconds = 0.25f, RestSecondsAtEnd = 0.8f;

    [Authored]
    private string _plotpointTapSound = "";

    [Authored]
    private Template _actionIndicatorPrefab = null!;

    /// <summary>Catches the taps for the continue button.</summary>
    [Authored]
    private Picture _continueButtonImage = null!;

    [Authored]
    private SceneObject _visualContinueButton = null!;

    [Authored]
    private SceneObject _skipButton = null!;

    /// <summary>While it is on, all of the tutorial lies over everything else, also over what is highlighted.</summary>
    [Authored]
    private SortingGroup _overlay = null!;

    /// <summary>The key of the database whose records every stage may use.</summary>
    [Authored]
    private string _sharedDatabase = "";

    private ActionIndicator? _actionIndicator;
    private DependencyContainer _services = null!;

    public StaticPlotPointDatabase shared => field ??= AuthoredData.Game.Load<StaticPlotPointDatabase>(_sharedDatabase);

    public override IPlotPointDataAsset[] allActions => shared.actions;

    public override IPlotPointDataAsset[] allActivationConditions => shared.activationConditions;

    // Asked, not remembered: nobody reports that a dialog has opened, a scroll has come to rest or a sequence has ended.
    protected override bool HasClearMainScreen => _services.TryResolveNullable<ScreenManager>()?.IsClearMainScreen() ?? base.HasClearMainScreen;

    public override void Inject(IResolver resolver)
    {
        base.Inject(resolver);
        _services = resolver.Resolve<DependencyContainer>();
        _engineEventListener.OnUpdate += PlayWhenClear;
    }

    public bool IsSequenceSkippable() => _activeSequence is not null && !Array.Exists(_activeSequence.frameIds, static id => id.Contains(FirstTimeMark));

    /// <summary>Whether the player may go on although the current action isn't done.</summary>
    public bool CanSkipAction() =>
        CurrentActions is var current && (current.Length == 0 || _currentActionIndex < current.Length
            && current[_currentActionIndex] is not BasePlotPointAction { canSkip: false, state: not PlotPointActionState.Complete });

    public override void HandleContinueButtonClick()
    {
        if (!CanSkipAction()) return;
        Sounds.PlaySound(_plotpointTapSound);
        base.HandleContinueButtonClick();
        RestTaps();
    }

    /// <summary>Ends the sequence at the player's wish, and the exercises that it leads to, which can't be passed.</summary>
    public void Skip()
    {
        if (PexilRemoteConfig.Instance.SendSkipPlotPointAnalytics && _activeSequence is { } skipped)
            AnalyticsMediator.Report(platform => platform.OnSkipPlotPoint(skipped.id));
        do Stop();
        while (isPlaying && !CanSkipAction());
        RestTaps();
    }

    /// <summary>The one pointer of all actions. It is made anew when it has gone with the control it was on.</summary>
    public ActionIndicator GetOrCreateActionIndicator() =>
        _actionIndicator.Exists() ? _actionIndicator : _actionIndicator = _actionIndicatorPrefab.Create<ActionIndicator>(Node, active: false);

    /// <summary>Lets taps through to the game, until the next action starts.</summary>
    public void DisableInteraction() => _continueButtonImage.TakesTaps = false;

    public void EnableInteraction() => _continueButtonImage.TakesTaps = true;

    public void SetRenderMode(RenderMode mode) => _overlay.Enabled = mode == RenderMode.ScreenSpaceOverlay;

    protected override void OnCreated()
    {
        base.OnCreated();
        Get<Canvas>()!.Camera = Camera.Main;
        onSequenceStarted += TellStart;
        onSequenceCompleted += TellEnd;
    }

    protected override void OnFrame()
    {
        if (InputState.WentDown(Key.Space) && IsSpaceMeant()) HandleContinueButtonClick();
        ShowButtons();
    }

    protected override void OnDestroyed()
    {
        onSequenceStarted -= TellStart;
        onSequenceCompleted -= TellEnd;
    }

    protected override void ExecuteAction(int actionIndex)
    {
        EnableInteraction();
        _currentActionIndex = actionIndex;
        ShowButtons();
        base.ExecuteAction(actionIndex);
    }

    protected override void StartAction(IPlotPointAction action)
    {
        if (action is BasePlotPointAction ofGame) StartRoutine(ofGame.Perform(ExecuteNextAction));
        else base.StartAction(action);
    }

    private void TellStart(IPlotPointSequenceData sequence)
    {
        AnalyticsMediator.Report(platform => platform.OnPlotPointStart(sequence.id));
        if (isPlaying && CanSkipAction() && _frames[_currentFrameIndex].actors.Length > 0) PointerInput.Current?.Rest(RestSecondsAtStart);
    }

    private static void TellEnd(IPlotPointSequenceData sequence) =>
        AnalyticsMediator.Report(platform => platform.OnPlotPointEnd(sequence.id));

    private void PlayWhenClear(float deltaTime, float unscaledDeltaTime)
    {
        if (canPlay && hasQueuedSequences && HasClearMainScreen) CheckNextInQueue(force: false);
    }

    private void RestTaps()
    {
        PointerInput.Current?.Rest(isPlaying ? RestSeconds : RestSecondsAtEnd);
        if (!isPlaying) PointerInput.EndClicks();
    }

    /// <summary>Not while the player types, or has a dialog above the story.</summary>
    private bool IsSpaceMeant() =>
        isPlaying && PointerInput.Current is { Selected: null } input && input.Reaches((LayoutRect)_visualContinueButton.Node);

    private void ShowButtons()
    {
        _visualContinueButton.SetActive(CanSkipAction());
        _skipButton.SetActive(CanSkipAction() && IsSequenceSkippable());
    }
}

public enum RenderMode
{
    ScreenSpaceOverlay = 0,
    ScreenSpaceCamera = 1,
}
