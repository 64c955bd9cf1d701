using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Remembers for as long as it lives. The game keeps a record of its own in the stage's save instead.</summary>
public class PlotPointSequenceCollectionSavedData(string savedId) : IPlotPointSequenceCollectionSavedData
{
    public string savedId { get; } = savedId;

    public string[] completedSequenceIds { get; private set; } = [];

    public void AddCompletedSequence(string sequenceId) => completedSequenceIds = [.. completedSequenceIds, sequenceId];

    public void Reset() => completedSequenceIds = [];

    public void Deserialize(IPlotPointSequenceCollectionSavedData parsed) => completedSequenceIds = [.. parsed.completedSequenceIds];
}
