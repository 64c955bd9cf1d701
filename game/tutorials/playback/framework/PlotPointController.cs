/*
 * Plays sequences one at a time from a queue. Play adds to its end and CheckNextInQueue starts the
 * one at its head; Stop, Resume and a change of the main screen run the same check, so that what
 * ends a wait also starts the next sequence. A set _activeSequence means that one is playing.
 */
using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>Lets sequences take turns. One that has to wait holds up all behind it.</summary>
public class PlotPointController : BasePlotPointController, IInjectable
{
    private readonly Queue<(IPlotPointSequenceData Sequence, bool WaitsForClearMainScreen)> _queuedSequences = new();
    private bool _pausing, _hasClearMainScreen;

    public override bool isPlaying => _activeSequence is not null;

    public bool canPlay => !_pausing && !isPlaying;

    public bool hasQueuedSequences => _queuedSequences.Count > 0;

    public override bool plotPointsFinished => !isPlaying && !hasQueuedSequences;

    protected virtual bool HasClearMainScreen => _hasClearMainScreen;

    public virtual void Inject(IResolver resolver)
    {
        _engineEventListener = resolver.Resolve<IEngineEventListener>();
        _plotPointDataProvider = resolver.Resolve<IPlotPointDataProvider>();
        PublishPrototypes();
    }

    public override void Play(IPlotPointSequenceData? sequence, bool waitForClearMainScreen)
    {
        Enqueue(sequence, waitForClearMainScreen);
        CheckNextInQueue(force: false);
    }

    /// <summary>Plays it now. What it interrupts starts over afterwards.</summary>
    public void InsertNudge(IPlotPointSequenceData? sequence, bool waitForClearMainScreen)
    {
        // With A playing and B waiting, nudge N makes the queue N, A, B. Loading N over A raises
        // no ended event for A, which later plays again from frame 0.
        var waiting = _queuedSequences.ToList();
        _queuedSequences.Clear();
        Enqueue(sequence, waitForClearMainScreen);
        Enqueue(_activeSequence, waitForClearMainScreen);
        foreach ((IPlotPointSequenceData other, bool waits) in waiting) Enqueue(other, waits);
        CheckNextInQueue(force: true);
    }

    public override void ScreenStateChanged(bool isClear)
    {
        _hasClearMainScreen = isClear;
        CheckNextInQueue(force: false);
    }

    public override void Pause()
    {
        _pausing = true;
        // A sequence that is playing runs on; the pause only keeps Stop from starting the next.
        if (isPlaying) return;
        ResetActions(_currentFrameIndex);
        Object.SetActive(false);
    }

    public override void Resume()
    {
        _pausing = false;
        CheckNextInQueue(force: false);
    }

    public override void Stop()
    {
        ResetPlayer();
        if (_activeSequence is { } ended)
        {
            // Cleared before the event, so that listeners find nothing playing.
            _activeSequence = null;
            RaiseEnded(ended);
        }
        CheckNextInQueue(force: false);
    }

    public override void Cleanup()
    {
        _queuedSequences.Clear();
        base.Cleanup();
    }

    protected void CheckNextInQueue(bool force)
    {
        // Only peeks, so that a sequence waiting for a clear screen keeps its place. Force
        // overrides a pause or a playing sequence, but not that wait.
        if (!(force || canPlay) || !this.Exists() || !_queuedSequences.TryPeek(out var next)) return;
        if (next.WaitsForClearMainScreen && !HasClearMainScreen)
        {
            Debug.LogWarning("<b>[PLOT POINT]</b>: PlotPointController.Play() called but we are waiting for a clear main screen.");
            return;
        }
        // Removed first, since loading may run actions that end the sequence at once, which leads
        // back here.
        _queuedSequences.Dequeue();
        LoadSequence(next.Sequence, 0);
        RaiseStarted(next.Sequence);
    }

    private void Enqueue(IPlotPointSequenceData? sequence, bool waitForClearMainScreen)
    {
        if (sequence is null) return;
        _queuedSequences.Enqueue((sequence, waitForClearMainScreen));
        RaiseQueued(sequence);
    }
}
