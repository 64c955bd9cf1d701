using Quarn.Framework;

namespace Veltrane;

/// <summary>The tutorials of the running stage.</summary>
public interface IPlotPointService
{
    IPlotPointController plotPointController { get; }

    /// <summary>Keeps further sequences from starting.</summary>
    void PausePlayback();

    void ResumePlayback();

    /// <summary>Takes the tutorials from the data that is held now, in place of those that are loaded.</summary>
    void PlotPointsLoadFromStage(string? stageId, bool dispatchPlotPointsLoadedAction);
}
