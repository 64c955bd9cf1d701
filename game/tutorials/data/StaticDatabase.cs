using Quarn.Framework;

namespace Veltrane;

/// <summary>Assets whose records can be had as one list.</summary>
public abstract class StaticDatabase : IDataAsset
{
    /// <summary>An asset that is missing leaves its place empty.</summary>
    public abstract IPlotPointData?[] staticData { get; }

    protected static T?[] FetchStaticData<T>(IPlotPointDataAsset?[] assets) where T : class, IPlotPointData =>
        [.. assets.Select((asset, index) => asset?.plotPointData as T ?? Missing<T>(index))];

    /// <summary>Reports an empty place of a list.</summary>
    internal static T? Missing<T>(int index) where T : class
    {
        Debug.LogException(new DataException($"Index <b>{index}</b> within <b>{typeof(T).Name}</b> array in Entities Database is null"));
        return null;
    }
}
