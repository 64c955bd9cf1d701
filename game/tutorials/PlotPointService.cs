namespace Veltrane;

/// <summary>Has no tutorials to play yet.</summary>
[Unfinished("no tutorial is played")]
public class PlotPointService : IPlotPointService, IService, IPlotPointController
{
    public IPlotPointController plotPointController => this;

    public event Action<object>? onSequenceEnded { add { } remove { } }

    public bool isPlaying => false;

    public bool plotPointsFinished => true;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    public void PlotPointsLoadFromStage(string? stageId, bool isReload)
    {
    }

    public void PausePlayback()
    {
    }

    public void ResumePlayback()
    {
    }

    public void ScreenStateChanged(bool isClear)
    {
    }
}
