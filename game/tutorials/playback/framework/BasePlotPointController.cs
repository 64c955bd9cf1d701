using System.Diagnostics.CodeAnalysis;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Plays one sequence: its frames one by one, and the actions of each in turn. Its object is hidden while there is none.</summary>
public abstract partial class BasePlotPointController : Component, IPlotPointController
{
    /// <summary>In a sequence's id: running past its end completes it. In a frame's: the sequence can't be skipped.</summary>
    protected const string FirstTimeMark = "ftue";

    /// <summary>Lies over the whole screen.</summary>
    [Authored(Optional = true)]
    protected Button? _continueButton;

    protected IEngineEventListener _engineEventListener = null!;
    protected IPlotPointDataProvider _plotPointDataProvider = null!;
    protected IPlotPointSequenceData? _activeSequence;
    protected IPlotPointFrameData[] _frames = [];
    protected IPlotPointAction[][] _actions = [];
    protected int _currentFrameIndex, _currentActionIndex;

    public event OnSequenceLoaded? onSequenceLoaded;

    public event OnSequenceStarted? onSequenceStarted;

    public event OnSequenceQueued? onSequenceQueued;

    public event OnSequenceCompleted? onSequenceCompleted;

    public event OnSequenceEnded? onSequenceEnded;

    public event OnFramePlayed? onFramePlayed;

    public event OnFrameSet? onFrameSet;

    public abstract bool isPlaying { get; }

    public virtual bool plotPointsFinished => !isPlaying;

    public IPlotPointSequenceData? activeSequence => _activeSequence;

    public IPlotPointFrameData[] frames => _frames;

    /// <summary>Frame by frame.</summary>
    public IPlotPointAction[][] actions => _actions;

    public int currentFrameIndex => _currentFrameIndex;

    public virtual IPlotPointDataAsset[] allActions => [];

    public virtual IPlotPointDataAsset[] allActivationConditions => [];

    protected IPlotPointAction[] CurrentActions => _currentFrameIndex < _actions.Length ? _actions[_currentFrameIndex] : [];

    public abstract void Play(IPlotPointSequenceData? sequence, bool waitForClearMainScreen);

    public abstract void Resume();

    public abstract void Pause();

    public abstract void Stop();

    public virtual void ScreenStateChanged(bool isClear)
    {
    }

    public virtual void Cleanup()
    {
        ResetPlayer();
        _activeSequence = null;
        _frames = [];
        LoadActions(_frames);
        ClearStage();
    }

    /// <summary>Shows the sequence from that frame on, in place of the one that is there.</summary>
    public virtual void LoadSequence(IPlotPointSequenceData? sequence, int frameIndex)
    {
        if (IsMissing(sequence)) return;
        ResetPlayer();
        Object.SetActive(true);
        _activeSequence = sequence;
        LoadFrames(sequence);
        LoadActions(_frames);
        onSequenceLoaded?.Invoke(sequence);
        SetFrameIndex(frameIndex);
    }

    /// <summary>Ends the one that is there first, and tells of it as queued.</summary>
    public void InsertSequence(IPlotPointSequenceData? sequence, int frameIndex)
    {
        if (IsMissing(sequence)) return;
        IPlotPointSequenceData? previous = _activeSequence;
        Stop();
        if (previous is not null) RaiseQueued(previous);
        LoadSequence(sequence, frameIndex);
    }

    public void SetFrameIndex(int index)
    {
        if (index < 0 || index >= _frames.Length)
        {
            if (_activeSequence is { } sequence && sequence.id.Contains(FirstTimeMark)) onSequenceCompleted?.Invoke(sequence);
            Stop();
            return;
        }
        if (_currentFrameIndex < index && !SkipTo(index)) return;
        if (_currentFrameIndex > index) ResetActions(index);
        _currentFrameIndex = index;
        Show((PlotPointFrameData)_frames[index]);
        onFrameSet?.Invoke(index);
        if (isPlaying) ExecuteAction(0);
    }

    /// <summary>Skips what is unfinished, from here to the end. The sequence stays on its frame.</summary>
    public void SkipAllActions() => SkipActions(_frames.Length);

    /// <summary>Gives the sequence up.</summary>
    public void SkipAllActionsAndAdvance()
    {
        if (SkipTo(_frames.Length)) Stop();
    }

    /// <summary>Goes on to the next frame, or completes the sequence.</summary>
    public virtual void HandleContinueButtonClick()
    {
        if (!isPlaying || _activeSequence is null) return;
        if (_currentFrameIndex + 1 < _frames.Length)
        {
            SetFrameIndex(_currentFrameIndex + 1);
            return;
        }
        onSequenceCompleted?.Invoke(_activeSequence);
        Stop();
    }

    protected override void OnStarted() => _continueButton?.Clicked.Add(HandleContinueButtonClick);

    protected void LoadFrames(IPlotPointSequenceData sequence) => _frames = _plotPointDataProvider.GetData<IPlotPointFrameData>(sequence.frameIds);

    protected void LoadActions(IPlotPointFrameData[] frames)
    {
        foreach (IDisposable dropped in _actions.SelectMany(frame => frame).OfType<IDisposable>()) dropped.Dispose();
        _actions = Array.ConvertAll(frames, frame => Array.ConvertAll(
            _plotPointDataProvider.GetData<IPlotPointActionData>(frame.actionIds), record => record.CreateAction(this, _engineEventListener)));
    }

    /// <summary>From the current frame back to that one, the last action first.</summary>
    protected void ResetActions(int frameIndex)
    {
        foreach (IPlotPointAction action in ActionsOf(frameIndex, _currentFrameIndex + 1).Reverse())
        {
            if (action.state != PlotPointActionState.Pending) action.Reset();
        }
    }

    /// <summary>From the current frame to the one before that one.</summary>
    protected void SkipActions(int frameIndex)
    {
        foreach (IPlotPointAction action in ActionsOf(_currentFrameIndex, frameIndex))
        {
            if (action.state != PlotPointActionState.Complete) action.Skip();
        }
    }

    protected virtual void ExecuteAction(int actionIndex)
    {
        _currentActionIndex = actionIndex;
        if (CurrentActions.Length == 0) return;
        // The action may move on at once, even to another sequence.
        (IPlotPointFrameData frame, int index) = (_frames[_currentFrameIndex], _currentFrameIndex);
        StartAction(CurrentActions[actionIndex]);
        if (actionIndex == 0) onFramePlayed?.Invoke(frame, index);
    }

    protected virtual void StartAction(IPlotPointAction action) => action.Execute(ExecuteNextAction);

    /// <summary>After the last action the frame stays, until the player goes on.</summary>
    protected void ExecuteNextAction(IPlotPointAction action)
    {
        if (action is not NextFramePlotPointAction && _currentActionIndex + 1 < CurrentActions.Length) ExecuteAction(_currentActionIndex + 1);
    }

    protected void ResetPlayer()
    {
        ResetActions(0);
        _currentFrameIndex = _currentActionIndex = 0;
        ReleaseActors();
        Object.SetActive(false);
    }

    protected void RaiseQueued(IPlotPointSequenceData sequence) => onSequenceQueued?.Invoke(sequence);

    protected void RaiseStarted(IPlotPointSequenceData sequence) => onSequenceStarted?.Invoke(sequence);

    protected void RaiseEnded(IPlotPointSequenceData sequence) => onSequenceEnded?.Invoke(sequence);

    private static bool IsMissing([NotNullWhen(false)] IPlotPointSequenceData? sequence)
    {
        if (sequence is null) Debug.LogWarning($"<b>[PLOT POINT]</b>: Attempted to LoadSequence with a null {nameof(IPlotPointSequenceData)}. Aborting...");
        return sequence is null;
    }

    private IEnumerable<IPlotPointAction> ActionsOf(int firstFrame, int endFrame) => _actions.Take(firstFrame..endFrame).SelectMany(frame => frame);

    /// <summary>False when a skipped action has started the next one, and that has moved on by itself.</summary>
    private bool SkipTo(int frameIndex)
    {
        (IPlotPointSequenceData?, int) before = (_activeSequence, _currentFrameIndex);
        SkipActions(frameIndex);
        return before == (_activeSequence, _currentFrameIndex);
    }
}
