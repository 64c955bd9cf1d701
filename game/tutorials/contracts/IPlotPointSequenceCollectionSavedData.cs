namespace Quarn.Framework;

/// <summary>The sequences of a collection that the player has behind them.</summary>
public interface IPlotPointSequenceCollectionSavedData
{
    string savedId { get; }

    string[] completedSequenceIds { get; }

    void AddCompletedSequence(string sequenceId);

    void Reset();
}
