/*
 * Turns action records into runnable actions: CreateAction takes a bare object from the subclass's
 * NewAction and binds it to the controller, the listener and this record. The asset classes wrap
 * one such record and take their id and name from it.
 */
using System.Text.Json.Serialization;
using Quarn.Framework;

namespace Quarn.Implementation;

public abstract class BasePlotPointActionData : PlotPointData, IPlotPointActionData
{
    public IPlotPointAction CreateAction(IPlotPointController controller, IEngineEventListener eventListener)
    {
        IPlotPointAction action = NewAction();
        action.Initialize(controller, eventListener, this);
        return action;
    }

    /// <summary>
    /// A new object is expected for each call, since the caller initializes it.
    /// </summary>
    protected abstract IPlotPointAction NewAction();
}

[JsonConverter(typeof(Veltrane.KindConverter<BasePlotPointActionDataAsset>))]
public abstract class BasePlotPointActionDataAsset : IPlotPointDataAsset
{
    public string id => data.id;

    public string name => id;

    public abstract IPlotPointActionData data { get; }

    public IPlotPointData plotPointData => data;
}

public abstract class PlotPointActionDataAsset<T> : BasePlotPointActionDataAsset where T : IPlotPointActionData, new()
{
    [Veltrane.Inline]
    private T _data = new();

    public override IPlotPointActionData data => _data;
}
