using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>The base of all records of tutorials.</summary>
public abstract class PlotPointData : IPlotPointData
{
    private string _id = "";

    public string id
    {
        get => _id;
        init => _id = value;
    }

    public void SetId(string id) => _id = id;

    protected static string NewId() => Chance.NewId().ToString();

    /// <summary>An index past the end appends.</summary>
    protected static string[] Insert(string[] ids, string id, int index) => [.. ids.Take(index), id, .. ids.Skip(index)];
}

/// <summary>An asset that is nothing but its record.</summary>
public abstract class PlotPointDataAsset<T> : IPlotPointDataAsset where T : IPlotPointData, new()
{
    [Veltrane.Inline]
    private T _data = new();

    public string id => _data.id;

    public string name => id;

    public T data => _data;

    public IPlotPointData plotPointData => _data;

    public void SetData(T record) => _data = record;
}
