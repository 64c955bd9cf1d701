using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>
/// The editor's records: assets, base data as loaded, and working data that the editor made, which hides base data.
/// All three are filed under the type of the record. A miss throws <see cref="PlotPointDataNotFoundException"/>.
/// </summary>
public class PlotPointEditorDataProvider : IPlotPointDataProvider
{
    private readonly RecordTable<IPlotPointDataAsset> _plotPointDataAssets = new("Plot Point Data Asset");
    private readonly RecordTable<IPlotPointData> _workingData = new("Plot Point Data"), _plotPointData = new("Plot Point Data");

    public void AddData<T>(T data) where T : class, IPlotPointData => AddData(data, typeof(T));

    public void AddData(IPlotPointData data, Type type) => _plotPointData.Add(type, data.id, data);

    public void AddWorkingData<T>(T data) where T : class, IPlotPointData => AddWorkingData(data, typeof(T));

    public void AddWorkingData(IPlotPointData data, Type type) => _workingData.Add(type, data.id, data);

    public void AddAsset<T>(IPlotPointDataAsset asset) where T : class, IPlotPointData => AddAsset(asset, typeof(T));

    public void AddAsset(IPlotPointDataAsset asset, Type type) => _plotPointDataAssets.Add(type, asset.plotPointData.id, asset);

    public T? GetData<T>(string id) where T : class, IPlotPointData => TableWith<T>([id]).Get(typeof(T), id) as T;

    /// <summary>All from the working data or, when one is missing there, all from the base data.</summary>
    public T[] GetData<T>(string[] ids) where T : class, IPlotPointData => As<T>(TableWith<T>(ids).Get(typeof(T), ids));

    /// <summary>The working data first; an id that both have comes twice.</summary>
    public T[] GetAllData<T>() where T : class, IPlotPointData => [.. As<T>(_workingData.GetAll(typeof(T))), .. GetAllBaseData<T>()];

    public T? GetBaseData<T>(string id) where T : class, IPlotPointData => _plotPointData.Get(typeof(T), id) as T;

    public T[] GetBaseData<T>(string[] ids) where T : class, IPlotPointData => As<T>(_plotPointData.Get(typeof(T), ids));

    public T[] GetAllBaseData<T>() where T : class, IPlotPointData => As<T>(_plotPointData.GetAll(typeof(T)));

    public IPlotPointDataAsset GetAsset<T>(string id) where T : class, IPlotPointData => _plotPointDataAssets.Get(typeof(T), id);

    public IPlotPointDataAsset[] GetAssets<T>(string[] ids) where T : class, IPlotPointData => _plotPointDataAssets.Get(typeof(T), ids);

    public IPlotPointDataAsset[] GetAllAssets<T>() where T : class, IPlotPointData => _plotPointDataAssets.GetAll(typeof(T));

    public bool RemoveData<T>(string id) where T : class, IPlotPointData => _plotPointData.Remove(typeof(T), id);

    public bool RemoveData<T>(T data) where T : class, IPlotPointData => RemoveData<T>(data.id);

    public bool RemoveWorkingData<T>(string id) where T : class, IPlotPointData => _workingData.Remove(typeof(T), id);

    public bool RemoveWorkingData<T>(T data) where T : class, IPlotPointData => RemoveWorkingData<T>(data.id);

    public bool RemoveAsset<T>(string id) where T : class, IPlotPointData => _plotPointDataAssets.Remove(typeof(T), id);

    public bool RemoveAsset<T>(IPlotPointDataAsset asset) where T : class, IPlotPointData => RemoveAsset<T>(asset.id);

    public bool RemoveAllData<T>() where T : class, IPlotPointData => _plotPointData.RemoveAll(typeof(T));

    public bool RemoveAllWorkingData<T>() where T : class, IPlotPointData => _workingData.RemoveAll(typeof(T));

    public bool RemoveAllAssets<T>() where T : class, IPlotPointData => _plotPointDataAssets.RemoveAll(typeof(T));

    public void ClearWorkingData() => _workingData.Clear();

    public void Cleanup()
    {
        _plotPointDataAssets.Clear();
        _workingData.Clear();
        _plotPointData.Clear();
    }

    private static T[] As<T>(IPlotPointData[] records) where T : class => Array.ConvertAll(records, record => (record as T)!);

    private RecordTable<IPlotPointData> TableWith<T>(string[] ids) => ids.All(id => _workingData.Has(typeof(T), id)) ? _workingData : _plotPointData;
}
