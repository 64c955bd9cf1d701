namespace Quarn.Framework;

/// <summary>Starts sequences when their conditions are met, and remembers which have been played.</summary>
public interface IPlotPointService : IService
{
    /// <summary>Null when nothing is loaded.</summary>
    IPlotPointSequenceCollectionData? activeSequenceCollectionData { get; }

    /// <summary>Takes up the collection that the data provider holds.</summary>
    void LoadPlotPoints();

    /// <summary>Queues the condition's sequences and drops the condition.</summary>
    void ActivatePlotPoint(IPlotPointActivationCondition condition);

    void CleanupPlotPoints(bool deleteSavedData);
}
