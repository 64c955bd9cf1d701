using System.Text.Json.Serialization;
using Quarn.Framework;

namespace Quarn.Implementation;

public class PlotPointSequenceCollectionData : PlotPointData, IPlotPointSequenceCollectionData
{
    private string _associatedStageId = "";
    private PlotPointActivatorData[] _activators = [];

    [JsonIgnore]
    private IPlotPointSequenceCollectionSavedData? _savedData;

    public PlotPointSequenceCollectionData()
    {
    }

    /// <summary>Takes the id and nothing else.</summary>
    public PlotPointSequenceCollectionData(IPlotPointSequenceCollectionData other) => id = other.id;

    public string associatedStageId => _associatedStageId;

    public IPlotPointSequenceCollectionSavedData? savedData
    {
        get => _savedData;
        set => _savedData = value;
    }

    public IPlotPointActivatorData[] activators => _activators;

    public static PlotPointSequenceCollectionData Create() => new() { id = NewId() };

    public void SetStage(string stageId) => _associatedStageId = stageId;

    /// <summary>A sequence that has an activator already gets this condition in its place.</summary>
    public void AddActivator(string conditionId, string sequenceId)
    {
        int index = IndexOf(sequenceId);
        if (index >= 0) SetActivatorData(conditionId, sequenceId, index);
        else _activators = [.. _activators, new(conditionId, sequenceId)];
    }

    public void SetActivatorData(string conditionId, string sequenceId, int index) => _activators[index] = new(conditionId, sequenceId);

    public bool Contains(IPlotPointSequenceData sequenceData) => Contains(sequenceData.id);

    public bool Contains(string sequenceId) => IndexOf(sequenceId) >= 0;

    private int IndexOf(string sequenceId) => Array.FindIndex(_activators, activator => activator.plotPointSequenceId == sequenceId);
}

public class PlotPointActivatorData(string conditionId, string sequenceId) : IPlotPointActivatorData
{
    private string _plotPointActivationConditionId = conditionId;
    private string _plotPointSequenceId = sequenceId;

    private PlotPointActivatorData() : this("", "")
    {
    }

    public string plotPointActivationConditionId => _plotPointActivationConditionId;

    public string plotPointSequenceId => _plotPointSequenceId;
}
