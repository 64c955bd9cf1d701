namespace Quarn.Framework;

/// <summary>Says which condition starts which of a stage's sequences.</summary>
public interface IPlotPointSequenceCollectionData : IPlotPointData
{
    string associatedStageId { get; }

    /// <summary>Attached for as long as the collection is loaded.</summary>
    IPlotPointSequenceCollectionSavedData? savedData { get; set; }

    IPlotPointActivatorData[] activators { get; }

    bool Contains(IPlotPointSequenceData sequenceData);

    bool Contains(string sequenceId);
}

public interface IPlotPointActivatorData
{
    string plotPointActivationConditionId { get; }

    string plotPointSequenceId { get; }
}
