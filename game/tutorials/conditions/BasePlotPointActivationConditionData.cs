using System.Text.Json.Serialization;
using Quarn.Framework;

namespace Quarn.Implementation;

public abstract class BasePlotPointActivationConditionData : PlotPointData, IPlotPointActivationConditionData
{
    public abstract IPlotPointActivationCondition CreateCondition();
}

[JsonConverter(typeof(Veltrane.KindConverter<BasePlotPointActivationConditionDataAsset>))]
public abstract class BasePlotPointActivationConditionDataAsset : IPlotPointDataAsset
{
    public string id => data.id;

    public string name => id;

    public abstract IPlotPointActivationConditionData data { get; }

    public IPlotPointData plotPointData => data;
}

public abstract class PlotPointActivationConditionDataAsset<T> : BasePlotPointActivationConditionDataAsset
    where T : IPlotPointActivationConditionData, new()
{
    [Veltrane.Inline]
    private T _data = new();

    public override IPlotPointActivationConditionData data => _data;
}
