using Quarn.Framework;

namespace Quarn.Implementation;

public class PlotPointSequenceData : PlotPointData, IPlotPointSequenceData
{
    private bool _save;
    private string[] _frameIds = [];

    /// <summary>Nothing reads it: the collection's activators say when a sequence starts.</summary>
    private string? _activationConditionId;

    public PlotPointSequenceData()
    {
    }

    /// <summary>The same frames under a new id.</summary>
    public PlotPointSequenceData(IPlotPointSequenceData other) => (id, _frameIds) = (NewId(), [.. other.frameIds]);

    public bool save => _save;

    public string[] frameIds => _frameIds;

    public static PlotPointSequenceData Create() => new() { id = NewId() };

    public void AddActivationCondition(string conditionId) => _activationConditionId = conditionId;

    public string? GetActivationCondition() => _activationConditionId;

    public void AddFrame(string frameId, int index) => _frameIds = Insert(_frameIds, frameId, index);

    public void DeleteFrame(int index) => _frameIds = [.. _frameIds.Where((_, at) => at != index)];

    public void SetFrames(string[] ids) => _frameIds = ids;

    /// <summary>Swaps the frame with the next one, if there is one.</summary>
    public void IncrementFrameOrder(int index)
    {
        if (index >= 0 && index + 1 < _frameIds.Length) _frameIds.AsSpan(index, 2).Reverse();
    }

    public void DecrementFrameOrder(int index) => IncrementFrameOrder(index - 1);
}

public class PlotPointSequenceDataAsset : PlotPointDataAsset<PlotPointSequenceData>;
