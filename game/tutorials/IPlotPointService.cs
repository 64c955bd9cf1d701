namespace Veltrane;

/// <summary>The tutorials of the running stage.</summary>
public interface IPlotPointService
{
    IPlotPointController plotPointController { get; }

    void PausePlayback();

    void ResumePlayback();

    /// <summary>Takes the stage's tutorials from the data that is held now.</summary>
    void PlotPointsLoadFromStage(string? stageId, bool isReload);
}
