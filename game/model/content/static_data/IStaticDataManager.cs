namespace Veltrane;

/// <summary>The designers' records of the content being played, by type and id.</summary>
public interface IStaticDataManager
{
    bool HasData<T>(string id);

    /// <summary>The record, or null after the miss was reported on the model's error channel.</summary>
    T? GetData<T>(string id);

    /// <summary>The matching records in the order they were added; evaluated anew at each enumeration.</summary>
    IEnumerable<T> GetData<T>(Func<T, bool> predicate);

    /// <summary>One record for each id, or null when the type or any of the ids is missing.</summary>
    T[]? GetDataForIds<T>(string[] ids);

    T[] GetAllData<T>();

    /// <summary>Files the record under T and T's interfaces. The first record of an id wins, type by type.</summary>
    void AddData<T>(T data) where T : IStaticData;

    void AddDataCollection<T>(T[] data) where T : IStaticData;
}
