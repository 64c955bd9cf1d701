using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>Plays nothing: for a tool that needs a controller but no tutorials.</summary>
public class DummyPlotPointController : IPlotPointController
{
    public event OnSequenceLoaded? onSequenceLoaded { add { } remove { } }
    public event OnSequenceStarted? onSequenceStarted { add { } remove { } }
    public event OnSequenceQueued? onSequenceQueued { add { } remove { } }
    public event OnSequenceCompleted? onSequenceCompleted { add { } remove { } }
    public event OnSequenceEnded? onSequenceEnded { add { } remove { } }
    public event OnFramePlayed? onFramePlayed { add { } remove { } }
    public event OnFrameSet? onFrameSet { add { } remove { } }

    public bool isPlaying => false;
    public bool plotPointsFinished => true;
    public IPlotPointSequenceData? activeSequence => null;
    public int currentFrameIndex => -1;
    public IPlotPointDataAsset[] allActions { get; set; } = [];
    public IPlotPointDataAsset[] allActivationConditions { get; set; } = [];

    public void SetFrameIndex(int index) { }
    public void Cleanup() { }
    public void Play(IPlotPointSequenceData? sequence, bool waitForClearMainScreen) { }
    public void ScreenStateChanged(bool isClear) { }
    public void Resume() { }
    public void Pause() { }
    public void Stop() { }
}
