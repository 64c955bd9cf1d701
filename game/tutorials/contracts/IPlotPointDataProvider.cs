namespace Quarn.Framework;

/// <summary>The records of the tutorials that are loaded.</summary>
public interface IPlotPointDataProvider
{
    void AddData<T>(T data) where T : class, IPlotPointData;

    /// <summary>The record, or null after the miss was reported.</summary>
    T? GetData<T>(string id) where T : class, IPlotPointData;

    /// <summary>The records in that order; none when one is missing.</summary>
    T[] GetData<T>(string[] ids) where T : class, IPlotPointData;

    T[] GetAllData<T>() where T : class, IPlotPointData;

    void Cleanup();

    bool RemoveData<T>(string id) where T : class, IPlotPointData;

    bool RemoveData<T>(T data) where T : class, IPlotPointData;

    bool RemoveAllData<T>() where T : class, IPlotPointData;
}
