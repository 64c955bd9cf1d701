using Quarn.Framework;
using Quarn.IoC;

namespace Quarn.Implementation;

/// <summary>Keeps the records in the container, which injects each when it is first asked for.</summary>
public class PlotPointDataProvider : BindingService, IPlotPointDataProvider
{
    private readonly HashSet<IPlotPointData> _loadedPlotPointData = [];
    private IDataResolver _resolver = null!;

    public override void Inject(IResolver resolver)
    {
        base.Inject(resolver);
        _resolver = resolver.Resolve<IDataResolver>();
    }

    public override void Initialize(Action<IService>? callback = null)
    {
    }

    /// <summary>The first record of a kind and id wins.</summary>
    public void AddData<T>(T data) where T : class, IPlotPointData
    {
        if (_resolver.CanResolve(data.GetType(), data.id)) return;
        BindObject(data, data.id);
        _loadedPlotPointData.Add(data);
    }

    public T? GetData<T>(string id) where T : class, IPlotPointData
    {
        if (_resolver.CanResolve<T>(id)) return _resolver.Resolve<T>(id);
        Debug.LogException(new PlotPointDataNotFoundException($"{typeof(T)} with ID {id} could not be found"));
        return null;
    }

    public T[] GetData<T>(string[] ids) where T : class, IPlotPointData
    {
        T[] found = [.. ids.Select(GetData<T>).OfType<T>()];
        return found.Length == ids.Length ? found : [];
    }

    public T[] GetAllData<T>() where T : class, IPlotPointData => _resolver.ResolveAll<T>();

    public override void Cleanup() => RemoveAllData<IPlotPointData>();

    public bool RemoveData<T>(string id) where T : class, IPlotPointData => _resolver.CanResolve<T>(id) && RemoveData(_resolver.Resolve<T>(id));

    public bool RemoveData<T>(T data) where T : class, IPlotPointData
    {
        if (!_loadedPlotPointData.Remove(data)) return false;
        UnbindObject(data, data.id);
        return true;
    }

    public bool RemoveAllData<T>() where T : class, IPlotPointData
    {
        T[] records = [.. _loadedPlotPointData.OfType<T>()];
        foreach (T record in records) RemoveData(record);
        return records.Length > 0;
    }
}
