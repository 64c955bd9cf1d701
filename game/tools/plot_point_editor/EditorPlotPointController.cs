using Quarn.Framework;
using Quarn.Implementation;

namespace Quarn.Tools;

/// <summary>Previews the sequence that is being edited. It is paused after every load, and a sequence never ends.</summary>
public class EditorPlotPointController : BasePlotPointController
{
    private bool _paused;

    public override bool isPlaying => !_paused;

    public PlotPointFrameData CurrentFrame => (PlotPointFrameData)_frames[_currentFrameIndex];

    public void Initialize(IEngineEventListener engineEventListener, IPlotPointDataProvider plotPointDataProvider)
    {
        (_engineEventListener, _plotPointDataProvider) = (engineEventListener, plotPointDataProvider);
        PublishPrototypes();
    }

    /// <summary>Runs the current frame's actions, whatever the arguments.</summary>
    public override void Play(IPlotPointSequenceData? sequence, bool waitForClearMainScreen)
    {
        Pause();
        _paused = false;
        SetFrameIndex(_currentFrameIndex);
    }

    public override void Pause()
    {
        _paused = true;
        StopAllRoutines();
        ResetActions(_currentFrameIndex);
    }

    public override void Resume() { }

    public override void Stop() { }

    public override void LoadSequence(IPlotPointSequenceData? sequence, int frameIndex)
    {
        _paused = true;
        base.LoadSequence(sequence, frameIndex);
    }

    protected override void StartAction(IPlotPointAction action)
    {
        // There is no game in the editor: an action that works on it just waits, until the next frame is chosen.
        if (action is Veltrane.BasePlotPointAction { NeedsGame: false } ofGame) StartRoutine(ofGame.Perform(ExecuteNextAction));
        else base.StartAction(action);
    }
}
