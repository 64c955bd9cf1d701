namespace Veltrane;

/// <summary>Has no tutorials to play yet.</summary>
[Unfinished("no tutorial is played")]
public class PlotPointService : IPlotPointService, IService, IPlotPointController
{
    public IPlotPointController plotPointController => this;

    public bool isPlaying => false;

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
