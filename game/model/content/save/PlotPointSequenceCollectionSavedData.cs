using Quarn.Framework;

namespace Veltrane;

/// <summary>Which tutorial sequences of one collection have been completed in the current stage.</summary>
public class PlotPointSequenceCollectionSavedData : IPlotPointSequenceCollectionSavedData
{
    // Both are stored as 0 and kept for the save's form.
    public long _timedCreated;
    public long _timeModified;
    public string[] _completedSequenceIds = [];
    public string _savedId = "";

    public PlotPointSequenceCollectionSavedData()
    {
    }

    public PlotPointSequenceCollectionSavedData(string savedId) => _savedId = savedId;

    public long timeCreated => _timedCreated;

    public long timeModified => _timeModified;

    public string[] completedSequenceIds => _completedSequenceIds;

    public string savedId => _savedId;

    public void AddCompletedSequence(string sequenceId) => _completedSequenceIds = [.. _completedSequenceIds, sequenceId];

    public void Reset() => _completedSequenceIds = [];
}
